/*
 * Drives sign-in, sign-out and traits through `LoginModel` and the flag functions, and checks the
 * requests and traits that a simulated marketplace records. `LoginModel` reaches the flags through
 * `signInEffects`, which importing `FlagSmithSetup` fills. The first test needs a client that
 * hasn't started; the others start it themselves.
 */
import { featureFlags } from '@/platform/featureFlags';
import { Settings } from '@/settings';
import { useMarketplace } from '@marketplace/testing';
import { AppConstants } from '../AppConstants';
import { signedOutRecord } from '../session/LoginData';
import { LoginModel } from '../session/LoginModel';
import {
  FLAGSMITH_FEATURES,
  getFeatureValuesAsJson,
  handleEmployerDataCollectFlagSmithMigration,
  initialiseFlagSmith,
  isFeatureEnabled,
  markTraitForInFlagSmith,
} from './FlagSmithSetup';

const marketplace = useMarketplace();
const employer = { ...signedOutRecord(), userId: 42, token: { access_token: 'token-42' } };
const trait = FLAGSMITH_FEATURES.EMPLOYER_DATA_COLLECT_QV;
const feature = FLAGSMITH_FEATURES.SUPPORT_CONTACT_NUMBER;

const lastRequest = () => {
  const { method, query, headers, body } = marketplace.requests.at(-1)!;
  return { method, query, body, environment: headers['x-environment-key'], authorization: headers.authorization };
};

beforeEach(() => {
  AppConstants.GAID = 'phone-1';
  LoginModel.data = signedOutRecord();
});

test('has no flags before the client has started, which setting a trait does', async () => {
  expect([await isFeatureEnabled(feature), await getFeatureValuesAsJson({ feature }), featureFlags.isStarted]).toEqual([
    false,
    {},
    false,
  ]);
  // Before the first start, `moveTo` finds `isStarted` false and sends nothing. Restoring the
  // signed-out record makes `identityNow` choose the phone for the start below.
  await LoginModel.setData(employer);
  LoginModel.data = signedOutRecord();
  expect(marketplace.requests).toEqual([]);

  await markTraitForInFlagSmith({ key: 'city', value: 'Pune' });
  expect(marketplace.requests[0]).toMatchObject({
    headers: { 'x-environment-key': Settings.FLAGS_SIGNED_OUT_ENVIRONMENT },
    body: { identifier: 'phone-1', traits: [{ trait_key: 'device_id', trait_value: 'phone-1' }] },
  });
  // The first start for a phone passes no headers. After a sign-out the header is an empty string
  // instead, as the next test expects.
  expect(marketplace.requests[0]?.headers.authorization).toBeUndefined();
  expect(marketplace.state.traits.get('phone-1')).toEqual({ device_id: 'phone-1', city: 'Pune' });
});

test('switches between the environments, and ends in the one that was requested last', async () => {
  await initialiseFlagSmith();
  await LoginModel.setData(employer);
  expect(lastRequest()).toMatchObject({
    environment: Settings.FLAGS_SIGNED_IN_ENVIRONMENT,
    authorization: 'Bearer token-42',
    query: { identifier: '42' },
  });

  // The sign-in isn't awaited, so the sign-out is requested right behind it. The queue keeps their
  // order, so the phone's identity is the one that stays.
  void LoginModel.setData(employer);
  LoginModel.resetLogindata();
  await markTraitForInFlagSmith({ key: 'city', value: 'Pune' });
  expect(lastRequest()).toMatchObject({
    environment: Settings.FLAGS_SIGNED_OUT_ENVIRONMENT,
    authorization: '',
    body: { identifier: 'phone-1' },
  });
});

// For AdditionalInfo the client starts without traits, finds that the trait isn't true and sets
// it. For CompanyProfile the start itself sends the trait as false. In both cases the employer
// gets no `device_id`.
test.each([
  ['AdditionalInfo', true],
  ['CompanyProfile', false],
])('before %s opens, sets the data-collection trait of a new employer to %p', async (route, isOn) => {
  LoginModel.setDataWithoutFlagSmith(employer);
  await handleEmployerDataCollectFlagSmithMigration(route);
  expect(marketplace.state.traits.get('42')).toEqual({ [trait]: isOn });
  expect(await isFeatureEnabled(trait)).toBe(isOn);
});

test('reads the values of flags, and has neither flags nor values if the service fails', async () => {
  await initialiseFlagSmith();
  expect([await isFeatureEnabled(feature), await getFeatureValuesAsJson({ feature })]).toEqual([
    true,
    { mobile_app: expect.any(String) },
  ]);
  expect(await getFeatureValuesAsJson({ feature: FLAGSMITH_FEATURES.TOP_UP })).toEqual({});

  marketplace.fail('/api/flags/external/*', { drop: true });
  // Unlike `moveTo`, this starts the client even if the phone's flags are loaded, so it meets the
  // failure. It still resolves, since `inTurn` catches errors.
  await initialiseFlagSmith();
  expect([await isFeatureEnabled(feature), await getFeatureValuesAsJson({ feature })]).toEqual([false, {}]);

  marketplace.recover();
  void initialiseFlagSmith();
  expect(await isFeatureEnabled(feature)).toBe(true);
});

test('an employer who signs in again keeps the loaded flags, and gets those that failed to load', async () => {
  await initialiseFlagSmith();
  marketplace.fail('/api/flags/external/*', { drop: true });
  await LoginModel.setData(employer);
  expect(await isFeatureEnabled(feature)).toBe(false);

  marketplace.recover();
  await LoginModel.setData({ ...employer, token: { access_token: 'newer' } });
  expect(lastRequest()).toMatchObject({ authorization: 'Bearer newer', query: { identifier: '42' } });
  // With the service down again, the flag stays on only because `haveLoadedFor('42')` skips the
  // request. The id alone counts, so the other token makes no difference.
  marketplace.fail('/api/flags/external/*', { drop: true });
  await LoginModel.setData(employer);
  expect(await isFeatureEnabled(feature)).toBe(true);
});

test('an employer who signs in while a visitor’s trait is being set gets flags of their own', async () => {
  await initialiseFlagSmith();
  // The id `phone-1` is read before the sign-in begins. If the trait's step identified 44 instead,
  // `moveTo` would take the visitor's flags for the employer's and skip the request.
  const marked = markTraitForInFlagSmith({ key: 'city', value: 'Pune' });
  await Promise.all([marked, LoginModel.setData({ ...employer, userId: 44 })]);
  expect(lastRequest()).toMatchObject({
    environment: Settings.FLAGS_SIGNED_IN_ENVIRONMENT,
    query: { identifier: '44' },
  });
});

test('a sign-in doesn’t wait long for late flags, and who asks for one then still gets it', async () => {
  await initialiseFlagSmith();
  // 4000 ms is more than `LONGEST_WAIT` (3000) but less than `STEP_TIMEOUT` (30,000). The sign-in
  // goes on after 3000 ms while the request keeps running, and the remaining 1000 ms fit into the
  // separate wait of `isFeatureEnabled`.
  marketplace.fail('/api/flags/external/*', { delay: 4000 });
  await LoginModel.setData({ ...employer, userId: 43 });
  expect(featureFlags.hasFeature(feature)).toBe(false);
  expect(await isFeatureEnabled(feature)).toBe(true);
});

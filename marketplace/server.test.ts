/*
 * Tests the marketplace over HTTP: sign-in by password and SMS code, protected endpoints, the
 * collection of events and simulated failures. Requests go through `fetch` to the configured
 * addresses, while the shared `marketplace` shows the other side: codes sent, requests received
 * and events stored. Expectations on whole lists, such as exactly one request, hold only if
 * earlier tests left no records behind.
 */
import { Config } from '@/settings';
import { PayloadCodec } from '@/core/PayloadCodec';
import { useMarketplace } from './testing';

const marketplace = useMarketplace();

const post = (address: string, body: unknown, headers = {}) =>
  fetch(address, { method: 'POST', headers, body: JSON.stringify(body) });

async function signIn(credentials: { username: string; login_type?: string; password?: string }) {
  // The credentials are spread last, so a case with `login_type: 'otp'` replaces the default
  // 'password'.
  const record = { phone_no: credentials.username, login_type: 'password', ...credentials };
  const answer = await post(`${Config.API_AUTH}verify-username-secret/`, {
    data: PayloadCodec.getEncryptedData(record),
  });
  const { data } = (await answer.json()) as { data: string };
  // A refused sign-in also reports its error inside the encoded `data`, so the tests check the
  // decoded record, not the status.
  return PayloadCodec.getDecryptedData<{ userId?: number; error?: string; token?: { access_token: string } }>(data);
}

it.each([
  ['the right password', { username: '9876543210', password: 'quenvar123' }, { userId: 4211 }],
  ['a wrong password', { username: '9876543210', password: 'Quenvar123' }, { error: 'Invalid password' }],
  ['no password', { username: '9876543210' }, { error: 'Invalid password' }],
  ['an unknown number', { username: '9000000009', password: 'quenvar123' }, { error: 'User not found' }],
  [
    'a code that was never sent',
    { username: '9876543210', login_type: 'otp', password: '1234' },
    { error: 'OTP is invalid or expired' },
  ],
])('answers a sign-in with %s', async (_, credentials, expected) => {
  // `toMatchObject` compares only the listed fields, so a successful answer may carry its token as
  // well.
  expect(await signIn(credentials)).toMatchObject(expected);
});

it('accepts an SMS code for one sign-in only', async () => {
  const username = '9876543210';
  const ask = () =>
    post(`${Config.API_AUTH}verify-username/`, {
      data: PayloadCodec.getEncryptedData({ username, login_type: 'otp' }),
    });
  await ask();
  const password = marketplace.codeSentTo(username);
  expect(await signIn({ username, login_type: 'otp', password })).toMatchObject({ userId: 4211 });
  // The same code is used again on purpose: the first sign-in has consumed it, so the second gets
  // the same error as a code that was never sent.
  expect(await signIn({ username, login_type: 'otp', password })).toMatchObject({ error: 'OTP is invalid or expired' });
});

it('returns the configuration only with a valid access token', async () => {
  const read = (token: string) =>
    fetch(`${Config.PAYMENT_API_URL}employer-configuration/`, { headers: { Authorization: `Bearer ${token}` } });
  expect((await read('')).status).toBe(401);
  const { token } = await signIn({ username: '9876543210', password: 'quenvar123' });
  // The whole body is the encoded text here, not JSON with a `data` field as in the sign-in.
  const configuration = PayloadCodec.getDecryptedData(await (await read(token?.access_token ?? '')).text());
  expect(configuration).toMatchObject({ user_id: 4211, employer_type: 'wallet', company_name: 'Blue River Foods' });
});

it('stores events only from requests with the API key', async () => {
  const report = (key: string) =>
    post(`${Config.METABASE_LAMBDA_URL}log_event/`, { event_name: 'a' }, { 'x-api-key': key });
  expect((await report('wrong')).status).toBe(403);
  await report(process.env.EXPO_PUBLIC_KEYED_SERVICES_API_KEY ?? '');
  // Comparing the whole list also proves that the request with the wrong key stored nothing.
  expect(marketplace.state.events).toEqual([{ event_name: 'a' }]);
});

describe('a simulated failure', () => {
  const check = () => post(`${Config.API_URL}api/auth/employer/check-user/`, { phone_no: '9876543210' });

  it('responds with the given status and body until it is ended', async () => {
    marketplace.fail('/api/auth/employer/check-user/', { status: 503, body: '<html>' });
    const broken = await check();
    expect([broken.status, await broken.text()]).toEqual([503, '<html>']);
    marketplace.recover();
    expect(await (await check()).json()).toEqual({ is_user: true });
  });

  it('can drop all requests', async () => {
    marketplace.fail('*', { drop: true });
    // A dropped request gets no response, so `fetch` itself rejects. The request is still on
    // record, because the server records it before the failures apply.
    await expect(check()).rejects.toThrow();
    expect(marketplace.requests).toMatchObject([
      { path: '/api/auth/employer/check-user/', body: { phone_no: '9876543210' } },
    ]);
  });

  it('can break off a response after the headers, so that browsers don’t retry the request', async () => {
    marketplace.fail('*', { lost: true });
    // `fetch` resolves here because the headers arrive, and only reading the body rejects.
    const lost = await check();
    await expect(lost.text()).rejects.toThrow();
    expect(marketplace.requests).toHaveLength(1);
  });

  it('can delay the normal response', async () => {
    marketplace.fail('/api/*', { delay: 60 });
    const start = performance.now();
    expect(await (await check()).json()).toEqual({ is_user: true });
    // The bound lies 10 ms below the delay, which leaves room for inaccurate timers.
    expect(performance.now() - start).toBeGreaterThan(50);
  });
});

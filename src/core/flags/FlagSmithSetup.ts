import { captureException } from '@/platform/crashReports';
import { featureFlags, type FlagIdentity } from '@/platform/featureFlags';
import { createQueue } from '@/platform/queue';
import { withTimeLimit } from '@/platform/withTimeLimit';
import { Config, Settings } from '@/settings';
import { AppConstants } from '../AppConstants';
import { RouteNames } from '../navigation/RouteNames';
import { LoginModel, signInEffects } from '../session/LoginModel';
import { getToken } from '../session/sessionFacts';

/** The names of the feature flags. They are set for each employer or, while nobody is signed in, for each phone. */
export const FLAGSMITH_FEATURES = {
  CANDIDATE_CARD_ITERATION: 'candidate_card_iteration',
  NEW_PLAN_STRUCTURE: 'new_plan_structure',
  NEW_PRICING_UI: 'new_pricing_ui_qv',
  EMPLOYER_DATA_COLLECT_QV: 'employer_data_collect_qv',
  SKILLS_COMPULSORY: 'skills_compulsory',
  ROLE_CATEGORY_COLLECTION: 'role_category_collection',
  JOB_DESCRIPTION_CLEARANCE: 'job_description_clearance',
  CORPORATE_UPGRADE_RENEWAL: 'corporate_upgrade_renewal',
  CATEGORY_ROLE_COMBINED: 'categroy_role_combined',
  TOP_UP: 'top_up_enabled',
  SUPPORT_CONTACT_NUMBER: 'support_contact_number',
} as const;

const signedIn = (userId: number | undefined, traits?: FlagIdentity['traits']): FlagIdentity => ({
  api: Config.FLAGSMITH_API_URL,
  environment: Settings.FLAGS_SIGNED_IN_ENVIRONMENT,
  headers: { authorization: `Bearer ${getToken() ?? ''}` },
  id: String(userId ?? ''),
  traits,
});

const signedOut = (headers: FlagIdentity['headers'], traits?: FlagIdentity['traits']): FlagIdentity => ({
  api: Config.FLAGSMITH_API_URL,
  environment: Settings.FLAGS_SIGNED_OUT_ENVIRONMENT,
  headers,
  id: AppConstants.GAID,
  traits,
});

const identityNow = (): FlagIdentity =>
  getToken() ? signedIn(LoginModel.data.userId) : signedOut({}, { device_id: AppConstants.GAID });

const queue = createQueue();

/** Time limit (ms) for a step, which may send three requests. In a browser, loading the client's code may also hang. */
const STEP_TIMEOUT = 30_000;

/** Cached result of `flagsSettled`. Each request for flags clears it. */
let settled: Promise<void> | undefined;

/** Runs the steps one after the other, so that the client ends with the identity that was set last. */
function inTurn(step: () => Promise<void>): Promise<void> {
  settled = undefined;
  return queue(() => withTimeLimit(step(), STEP_TIMEOUT)).catch(captureException);
}

let starting: Promise<void> | undefined;

/** Starts the client for the signed-in employer, or for the phone. */
export function initialiseFlagSmith(): Promise<void> {
  starting ??= inTurn(() => featureFlags.start(identityNow())).finally(() => {
    starting = undefined;
  });
  return starting;
}

/**
 * Changes the client's identity, unless its flags are loaded already. Does nothing before the client's first start, which
 * uses the current identity.
 */
const moveTo = (identity: FlagIdentity): Promise<void> =>
  inTurn(async () => {
    if (featureFlags.isStarted && !featureFlags.haveLoadedFor(identity.id)) await featureFlags.start(identity);
  });

export function migrateFlagSmithToSignedIn({ userId }: { userId: number }): Promise<void> {
  void moveTo(signedIn(userId));
  return flagsSettled();
}

export const migrateFlagSmithToSignedOut = (): Promise<void> => moveTo(signedOut({ authorization: '' }));

/** Identifies a new employer, and stores as a trait whether the next page asks for additional data. */
export function handleEmployerDataCollectFlagSmithMigration(nextRoute: string): Promise<void> {
  const trait = FLAGSMITH_FEATURES.EMPLOYER_DATA_COLLECT_QV;
  const isCollected = nextRoute === RouteNames.AdditionalInfo;
  const employer = signedIn(LoginModel.data.userId, isCollected ? undefined : { [trait]: false });
  return inTurn(async () => {
    await featureFlags.start(employer);
    if (isCollected && featureFlags.getTrait(trait) !== true) await featureFlags.setTrait(trait, true);
    await featureFlags.identify(employer.id);
  });
}

export async function markTraitForInFlagSmith({ key, value }: { key: string; value: string }): Promise<void> {
  if (!featureFlags.isStarted) await initialiseFlagSmith();
  // An employer may sign in during the requests. With the new id, the visitor's flags would count as the employer's.
  const { id } = identityNow();
  await inTurn(async () => {
    await featureFlags.setTrait(key, value);
    await featureFlags.identify(id);
  });
}

/** Time limit (ms) of a wait for flags. The request has more time, so the flags may still come later. */
const LONGEST_WAIT = 3000;

const waitForFlags = (): Promise<void> =>
  withTimeLimit(
    queue(async () => {}),
    LONGEST_WAIT,
  ).catch(() => {});

/**
 * Resolves when the requested flags are loaded, or after `LONGEST_WAIT`. Flags that are missing then count as off. All
 * callers share this time limit, so that a service that hangs delays a link and the screen that it opens only once.
 * Screens needn't call this: `lazyScreen` does it before it first opens one.
 */
export const flagsSettled = (): Promise<void> => (settled ??= waitForFlags());

/** Waits for flags that are being loaded. Unlike in `flagsSettled`, each call has its own time limit. */
export async function isFeatureEnabled(name: string): Promise<boolean> {
  await waitForFlags();
  return featureFlags.hasFeature(name);
}

/** Returns the JSON object that is stored with a flag, or an empty one. */
export async function getFeatureValuesAsJson<T extends object>({ feature }: { feature: string }): Promise<Partial<T>> {
  const text = featureFlags.getValue(feature);
  if (!text) return {};
  try {
    return (JSON.parse(String(text)) as T | null) ?? {};
  } catch (error) {
    captureException(error);
    return {};
  }
}

signInEffects.moveFlagsToSignedIn = migrateFlagSmithToSignedIn;
signInEffects.moveFlagsToSignedOut = migrateFlagSmithToSignedOut;

import { captureException } from '@/platform/crashReports';
import { featureFlags, type FlagIdentity } from '@/platform/featureFlags';
import { createQueue } from '@/platform/queue';
import { withTimeLimit } from '@/platform/withTimeLimit';
import { Config, Settings } from '@/settings';
import { AppConstants } from '../AppConstants';
import { RouteNames } from '../navigation/RouteNames';
import { LoginModel, signInEffects } from '../session/LoginModel';
import { getToken } from '../session/sessionFacts';

/** Which flags are on is decided by the flag service, for each employer or, signed out, for each phone. */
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

/** Enough for three late answers. In a browser the client's code itself may never arrive. */
const LONGEST_STEP = 10_000;

/** One step after the other, so that the client ends with the identity that was asked for last. */
const inTurn = (step: () => Promise<void>): Promise<void> =>
  queue(() => withTimeLimit(step(), LONGEST_STEP)).catch(captureException);

let starting: Promise<void> | undefined;

/** Starts the client for whoever is signed in now, or for the phone. */
export function initialiseFlagSmith(): Promise<void> {
  starting ??= inTurn(() => featureFlags.start(identityNow())).finally(() => {
    starting = undefined;
  });
  return starting;
}

/** Before the first start there is nothing to move: it takes the identity of its own moment. */
const moveTo = (identity: FlagIdentity): Promise<void> =>
  inTurn(async () => {
    if (featureFlags.isStarted) await featureFlags.start(identity);
  });

export const migrateFlagSmithToSignedIn = ({ userId }: { userId: number }): Promise<void> => moveTo(signedIn(userId));

export const migrateFlagSmithToSignedOut = (): Promise<void> => moveTo(signedOut({ authorization: '' }));

/** Identifies a new employer and chooses the form that the job post goes on with. */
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
  await inTurn(async () => {
    await featureFlags.setTrait(key, value);
    await featureFlags.identify(identityNow().id);
  });
}

/** As long as the service may take for one answer. */
const FLAGS_AWAITED = 3000;

/**
 * Done when the flags that have been asked for are there, or don't come in time: then they count as off. A screen
 * looks at them when it opens, and keeps what it has seen.
 */
export const flagsSettled = (): Promise<void> =>
  withTimeLimit(
    queue(async () => {}),
    FLAGS_AWAITED,
  ).catch(() => {});

export const isFeatureEnabled = async (name: string): Promise<boolean> => featureFlags.hasFeature(name);

/** The record that a flag carries; an empty one when it carries none. */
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

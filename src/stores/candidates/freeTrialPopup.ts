import { storageKeys } from '@/core/session/keys';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { localMidnight, readDate } from '@/core/utility/dates';
import { isObject } from '@/core/utility/values';
import { captureException } from '@/platform/crashReports';
import { storage } from '@/platform/storage';

/** What is told to an employer on a free trial who looks at the database. */
export type FreeTrialPopupType =
  'RECIEVED_MIN_FOUR_CALLS_ON_ACTIVE_FREE_TRIAL' | 'FREE_TRIAL_EXPIRES_XTH_DAY' | 'AFTER_X_UNLOCKS';

const DAY = 86_400_000;

/** Calendar days from today to the date; negative when it has passed. */
function daysUntil(date: string): number | undefined {
  const end = readDate(date)?.setHours(0, 0, 0, 0);
  // A day on which the clocks change is no whole one.
  return end === undefined ? undefined : Math.round((end - localMidnight().getTime()) / DAY);
}

/** What may be told now, the most important first, each with the name under which it counts as told. */
function popupsFor(responses: number, expiry: string | undefined): [FreeTrialPopupType, string][] {
  const days = expiry ? daysUntil(expiry) : undefined;
  const found: [FreeTrialPopupType, string][] = [];
  if (responses >= 4) {
    found.push(['RECIEVED_MIN_FOUR_CALLS_ON_ACTIVE_FREE_TRIAL', 'RECIEVED_MIN_FOUR_CALLS_ON_ACTIVE_FREE_TRIAL']);
  }
  if (days !== undefined && days <= -1 && days >= -3) {
    // Phones have kept it under this odd name: the day takes the place of the first X.
    found.push(['FREE_TRIAL_EXPIRES_XTH_DAY', `FREE_TRIAL_E${days}PIRES_XTH_DAY`]);
  }
  return found;
}

/** Chooses by the account of this moment. Each but the reached limit is chosen once. */
export async function chooseFreeTrialPopup(): Promise<FreeTrialPopupType | undefined> {
  const trial = UserConfigurationModel.response.employer_configuration?.free_trial;
  const { responses_received = 0, unlock_count, unlock_limit, expiry } = trial ?? {};
  if (unlock_count !== undefined && unlock_limit !== undefined && unlock_count >= unlock_limit) {
    return 'AFTER_X_UNLOCKS';
  }
  try {
    const stored: unknown = JSON.parse((await storage.get(storageKeys.VIEW_CANDIDATE_POPUP)) || '{}');
    const told = isObject(stored) ? stored : {};
    const next = popupsFor(responses_received, expiry).find(([, name]) => told[name] !== true);
    if (!next) return undefined;
    const [type, name] = next;
    await storage.set(storageKeys.VIEW_CANDIDATE_POPUP, JSON.stringify({ ...told, [name]: true }));
    return type;
  } catch (error) {
    captureException(error);
    return undefined;
  }
}

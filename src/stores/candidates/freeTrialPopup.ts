import { storageKeys } from '@/core/session/keys';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { localMidnight, readDate } from '@/core/utility/dates';
import { isObject } from '@/core/utility/values';
import { captureException } from '@/platform/crashReports';
import { storage } from '@/platform/storage';

/** The popups for employers on a free trial, shown over the candidate database. */
export type FreeTrialPopupType =
  'RECIEVED_MIN_FOUR_CALLS_ON_ACTIVE_FREE_TRIAL' | 'FREE_TRIAL_EXPIRES_XTH_DAY' | 'AFTER_X_UNLOCKS';

const DAY_MS = 86_400_000;

/** Number of calendar days from today until a date. Negative if it has passed, undefined if it can't be read. */
function daysUntil(date: string): number | undefined {
  const end = readDate(date)?.setHours(0, 0, 0, 0);
  // Rounded, since a day on which the clocks change has 23 or 25 hours.
  return end === undefined ? undefined : Math.round((end - localMidnight().getTime()) / DAY_MS);
}

/** The popups that fit the trial now, most important first, each with the key that marks it as shown on this phone. */
function popupsFor(responses: number, expiry: string | undefined): [FreeTrialPopupType, string][] {
  const days = expiry ? daysUntil(expiry) : undefined;
  const found: [FreeTrialPopupType, string][] = [];
  if (responses >= 4) {
    found.push(['RECIEVED_MIN_FOUR_CALLS_ON_ACTIVE_FREE_TRIAL', 'RECIEVED_MIN_FOUR_CALLS_ON_ACTIVE_FREE_TRIAL']);
  }
  if (days !== undefined && days <= -1 && days >= -3) {
    // Earlier versions have stored this odd key, in which the number of days replaces the first X.
    found.push(['FREE_TRIAL_EXPIRES_XTH_DAY', `FREE_TRIAL_E${days}PIRES_XTH_DAY`]);
  }
  return found;
}

/** Chooses the popup to show. Each is shown only once on a phone, except for the one about the unlock limit. */
export async function chooseFreeTrialPopup(): Promise<FreeTrialPopupType | undefined> {
  const trial = UserConfigurationModel.response.employer_configuration?.free_trial;
  const { responses_received = 0, unlock_count, unlock_limit, expiry } = trial ?? {};
  if (unlock_count !== undefined && unlock_limit !== undefined && unlock_count >= unlock_limit) {
    return 'AFTER_X_UNLOCKS';
  }
  try {
    const stored: unknown = JSON.parse((await storage.get(storageKeys.VIEW_CANDIDATE_POPUP)) || '{}');
    const shown = isObject(stored) ? stored : {};
    const next = popupsFor(responses_received, expiry).find(([, name]) => shown[name] !== true);
    if (!next) return undefined;
    const [type, name] = next;
    await storage.set(storageKeys.VIEW_CANDIDATE_POPUP, JSON.stringify({ ...shown, [name]: true }));
    return type;
  } catch (error) {
    captureException(error);
    return undefined;
  }
}

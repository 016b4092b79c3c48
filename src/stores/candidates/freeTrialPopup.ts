import { employerStorage } from '@/core/session/employerStorage';
import { storageKeys } from '@/core/session/keys';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { localMidnight, readDate } from '@/core/utility/dates';
import { isObject } from '@/core/utility/values';
import { captureException } from '@/platform/crashReports';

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

/** Chooses by the account of this moment. Each but the reached limit is chosen once. */
export async function chooseFreeTrialPopup(): Promise<FreeTrialPopupType | undefined> {
  const trial = UserConfigurationModel.response.employer_configuration?.free_trial;
  const { responses_received = 0, unlock_count, unlock_limit, expiry } = trial ?? {};
  try {
    const stored: unknown = JSON.parse((await employerStorage.get(storageKeys.VIEW_CANDIDATE_POPUP)) || '{}');
    const shown = isObject(stored) ? stored : {};
    const chooseOnce = (type: FreeTrialPopupType, flag: string = type) => {
      if (shown[flag] === true) return undefined;
      employerStorage.keep(storageKeys.VIEW_CANDIDATE_POPUP, JSON.stringify({ ...shown, [flag]: true }));
      return type;
    };

    if (unlock_count !== undefined && unlock_limit !== undefined && unlock_count >= unlock_limit) {
      return 'AFTER_X_UNLOCKS';
    }
    const days = expiry ? daysUntil(expiry) : undefined;
    const hasJustExpired = days !== undefined && days <= -1 && days >= -3;
    return (
      (responses_received >= 4 ? chooseOnce('RECIEVED_MIN_FOUR_CALLS_ON_ACTIVE_FREE_TRIAL') : undefined) ??
      // The first X is the one in "EXPIRES": phones have kept the flag under this name.
      (hasJustExpired
        ? chooseOnce('FREE_TRIAL_EXPIRES_XTH_DAY', 'FREE_TRIAL_EXPIRES_XTH_DAY'.replace('X', String(days)))
        : undefined)
    );
  } catch (error) {
    captureException(error);
    return undefined;
  }
}

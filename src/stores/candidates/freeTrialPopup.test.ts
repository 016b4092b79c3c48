/*
 * Runs the popup choice twice per trial configuration, since the second answer shows whether the
 * first popup was remembered. The configuration is set directly on the model, and the marks of
 * shown popups live in storage between the two calls.
 */
import { emptyUserConfig } from '@/core/session/UserConfig';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { formatDate, localMidnight } from '@/core/utility/dates';
import { chooseFreeTrialPopup } from './freeTrialPopup';

beforeEach(() => {
  // Otherwise the mark from the case with four responses would suppress the same popup in the
  // later case with six.
  localStorage.clear();
  LoginModel.setDataWithoutFlagSmith({ ...signedOutRecord(), userId: 4219 });
});

/**
 * Writes the day without its leading zero, so "Jan 05, 2030" becomes "Jan 5, 2030".
 */
const expiring = (days: number) => formatDate(localMidnight(days), 'MMM DD, YYYY').replace(' 0', ' ');
const REACHED = 'AFTER_X_UNLOCKS';
const ANSWERED = 'RECIEVED_MIN_FOUR_CALLS_ON_ACTIVE_FREE_TRIAL';
const EXPIRED = 'FREE_TRIAL_EXPIRES_XTH_DAY';

// The expiry popup fits one to three days after the end, so 0 and -4 lie just outside.
it.each([
  [
    'the popup about the reached limit each time',
    { unlock_count: 50, unlock_limit: 50, responses_received: 9 },
    [REACHED, REACHED],
  ],
  [
    'the popup about four responses once',
    { unlock_count: 2, unlock_limit: 50, responses_received: 4 },
    [ANSWERED, undefined],
  ],
  ['the popup about a trial that ended yesterday once', { expiry: expiring(-1) }, [EXPIRED, undefined]],
  ['two popups one after the other', { responses_received: 6, expiry: expiring(-3) }, [ANSWERED, EXPIRED]],
  ['nothing if the trial ends today', { expiry: expiring(0) }, [undefined, undefined]],
  ['nothing if the trial ended long ago', { expiry: expiring(-4) }, [undefined, undefined]],
  ['nothing without a trial', undefined, [undefined, undefined]],
])('shows %s', async (_, free_trial, told) => {
  UserConfigurationModel.response = { ...emptyUserConfig(), employer_configuration: { free_trial } };
  // The awaits run in order, so the second call reads what the first has stored.
  expect([await chooseFreeTrialPopup(), await chooseFreeTrialPopup()]).toEqual(told);
});

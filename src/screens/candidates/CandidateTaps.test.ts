/*
 * Checks that three taps open the plans and which purchase source is set afterwards. Navigation is
 * replaced by a spy, so the test reads the requested route without opening a screen.
 */
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { getStore } from '@/core/stores/useStore';
import { MatchedCandidateStore } from '@/stores/candidates/tabStores';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { CandidateTaps } from './CandidateTaps';

// The source 'former' means that the tap leaves the earlier value alone.
it.each([
  ['rechargeForNumbers', 'former'],
  ['rechargeForJob', 'zentrovia_for_recruiters_payment_from_reject_job_in_view_candidates'],
  ['closeRefusal', 'former'],
] as const)('%s opens the plans, and an order reports "%s" as the start of the purchase', (tap, source) => {
  const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
  // This value is global, so it is set again for each row; otherwise one row could affect the
  // next.
  AppConstants.PAYMENT_SOURCE = 'former';
  const taps = new CandidateTaps(new MatchedCandidateStore(), getStore(HomeStore));
  // Only closeRefusal reads this: without showPayment it would close the dialog and open nothing.
  taps.store.showUnlockCandidateError = { show: true, msg: '', showPayment: true };
  taps[tap]();
  expect([navigate.mock.lastCall, AppConstants.PAYMENT_SOURCE]).toEqual([['PackageList', { showBack: true }], source]);
});

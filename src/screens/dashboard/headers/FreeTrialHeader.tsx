/*
 * Shows the calls used in a free trial, its end date and a button to upgrade, which stays even for
 * a restricted user.
 */
import { observer } from 'mobx-react-lite';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { HeaderLine } from './HeaderLine';
import { RechargeButton } from './RechargeButton';

export const FreeTrialHeader = observer(function FreeTrialHeader({ homeStore }: { homeStore: HomeStore }) {
  // A trial with 3 of 10 responses reads "3/10 calls"; without a trial it is "0/0 calls" and no
  // note.
  const trial = homeStore.userConfig.employer_configuration?.free_trial;
  return (
    <HeaderLine
      caption="FREE TRIAL"
      value={`${trial?.responses_received ?? 0}/${trial?.responses_limit ?? 0} calls`}
      isLoading={homeStore.isUserConfigLoading}
      note={trial?.expiry && `Note: Your free trial is expiring on ${trial.expiry}`}
    >
      <RechargeButton title="UPGRADE" />
    </HeaderLine>
  );
});

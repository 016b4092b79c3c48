/*
 * Shows either the bought hired plan with its number of openings or the header of the employer's
 * account. It reuses the account headers but chooses among them with accountKind, so free trials
 * play no part in the choice.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { _rootStore } from '@/core/stores/rootStore';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ShadowCard } from '@/ui/widgets/ShadowCard';
import { CorporateHeader } from '../headers/CorporateHeader';
import { accountKind } from '../headers/employerKind';
import { ExpiredHeader } from '../headers/ExpiredHeader';
import { WalletHeader } from '../headers/WalletHeader';

interface HiredPlanHeaderProps {
  homeStore: HomeStore;
}

/** Header with the hired plan or, if it isn't bought yet, with the account. */
export const HiredPlanHeader = ({ homeStore }: HiredPlanHeaderProps) => (
  <ShadowCard style={styles.card}>
    <PlanOrAccount homeStore={homeStore} />
  </ShadowCard>
);

const PlanOrAccount = observer(function PlanOrAccount({ homeStore }: HiredPlanHeaderProps) {
  const { employer_configuration: account = {}, hired_requirements: openings } = homeStore.userConfig;
  // Checked first, so a bought plan hides the wallet or corporate account completely.
  if (_rootStore.isHiredPlanBought) {
    // One opening reads "Single", 3 reads "3", and a missing number reads "0".
    const count = openings === 1 ? 'Single' : (openings ?? 0);
    return <AppTextView style={styles.plan}>{`Zentrovia Hiring Plan (${count} Openings)`}</AppTextView>;
  }
  switch (accountKind(homeStore)) {
    case 'WALLET':
      // The bonus is passed on even if the employer has a trial of the database.
      return <WalletHeader homeStore={homeStore} bonus={homeStore.expiringWallet} />;
    case 'CORPORATE_EXPIRED':
      return <ExpiredHeader />;
    case 'CORPORATE':
      // Uses the account's own unlock limit, even beside a trial: 2 unlocked of 30 stays 2/30 if
      // the trial allows 5. The job count is shown by default, also for an account with only the
      // database.
      return <CorporateHeader account={account} unlockLimit={account.unlock_limit} />;
  }
});

const styles = StyleSheet.create({
  card: { zIndex: 1, backgroundColor: Colors.white },
  plan: { padding: 12, fontSize: 14, textAlign: 'center', color: Colors.primary },
});

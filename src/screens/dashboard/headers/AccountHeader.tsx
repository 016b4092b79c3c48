/*
 * Draws the card that stays above the job posts. The outer component decides whether there is a
 * card at all and puts the request for documents below the account. The inner one asks
 * employerKind which header applies and passes on the values that differ between accounts. Both
 * read the store as observers, so a change of the account or a flag redraws them.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { CorporateBalanceBar } from '@/ui/offers/CorporateBalanceBar';
import { corporateUsage } from '@/ui/offers/corporateUsage';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { ShadowCard } from '@/ui/widgets/ShadowCard';
import { CorporateHeader } from './CorporateHeader';
import { DocumentUploadSticky } from './DocumentUploadSticky';
import { employerKind } from './employerKind';
import { ExpiredHeader } from './ExpiredHeader';
import { FreeTrialHeader } from './FreeTrialHeader';
import { WalletHeader } from './WalletHeader';

/** The fixed header above the job posts, with the account and a request for missing documents. */
export const AccountHeader = observer(function AccountHeader({ homeStore }: { homeStore: HomeStore }) {
  if (!homeStore.showHeader) return null;
  const { should_show_document_upload_cta, redirect_url } = homeStore.documentBannerDetails;
  return (
    <ShadowCard style={styles.card}>
      <View style={column}>
        <Account homeStore={homeStore} />
        {should_show_document_upload_cta && <DocumentUploadSticky address={redirect_url} />}
      </View>
    </ShadowCard>
  );
});

/**
 * Returning null here empties only this part of the card. The request for documents can still be
 * shown, for example while a trial of the database is running.
 */
const Account = observer(function Account({ homeStore }: { homeStore: HomeStore }) {
  const { user_id, employer_configuration: account = {} } = homeStore.userConfig;
  // Until the account is loaded, its empty record would be shown as a trial without calls.
  if (!user_id) return null;
  const { free_trial, is_database_only_account } = account;
  // The cases cover each EmployerKind and there is no default, so a new kind needs its own case.
  switch (employerKind(homeStore)) {
    case 'DATABASE_FREE_TRIAL':
      return null;
    case 'FREE_TRIAL':
      return <FreeTrialHeader homeStore={homeStore} />;
    case 'WALLET':
      // A trial with an unlock limit, such as 5, suppresses the bonus notice even if the store has
      // one.
      return <WalletHeader homeStore={homeStore} bonus={free_trial?.unlock_limit ? null : homeStore.expiringWallet} />;
    case 'CORPORATE_EXPIRED':
      return homeStore.isUpgradeRenewalEnabled ? null : <ExpiredHeader />;
    case 'CORPORATE':
      // A trial that gets this far has an unlock limit, since employerKind sends the others to
      // FREE_TRIAL. That limit replaces the account's own: 2 unlocked with limits of 5 and 500 is
      // shown as 2/5.
      return homeStore.isUpgradeRenewalEnabled ? (
        <CorporateBalanceBar {...corporateUsage(account)} />
      ) : (
        <CorporateHeader
          account={account}
          unlockLimit={free_trial ? free_trial.unlock_limit : account.unlock_limit}
          showsJobCount={!is_database_only_account}
        />
      );
  }
});

const styles = StyleSheet.create({ card: { zIndex: 1, backgroundColor: Colors.white } });

/*
 * Shows one row about the account above the menu, and picks which one from the user data in
 * ProfileStore. The checks run from the most specific to the fallback: no data, free trial,
 * wallet, expired plan, then the corporate figures. Trial and wallet share a row with a button
 * that leads to the plans. As an observer, the box redraws when observable store values it has
 * read change, so nothing has to be passed in.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { navigation } from '@/core/navigation/navigation';
import { openPricing } from '@/core/navigation/openPricing';
import type { EmployerConfiguration } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import { ProfileStore } from '@/stores/drawer/ProfileStore';
import { Colors } from '@/ui/theme/Colors';
import { AppButtonSmall } from '@/ui/widgets/AppButtonSmall';
import { AppTextView } from '@/ui/widgets/AppTextView';

interface ValueProps {
  value: string;
  caption: string;
}

/**
 * A figure above its caption. The style lets it shrink, so that several fit side by side in a row.
 */
const Value = ({ value, caption }: ValueProps) => (
  <View style={styles.value}>
    <AppTextView style={styles.number}>{value}</AppTextView>
    <AppTextView style={styles.caption}>{caption}</AppTextView>
  </View>
);

/**
 * Shared by UPGRADE and RECHARGE. The plans are opened first, then the menu above them closes.
 */
const recharge = () => {
  openPricing();
  navigation.closeDrawer();
};

/**
 * Takes the button's title out of the props and hands the rest, value and caption, on to Value.
 */
const ValueWithButton = ({ button, ...value }: ValueProps & { button: string }) => (
  <View style={styles.box}>
    <Value {...value} />
    <AppButtonSmall title={button} side="center" marginTop={0} marginRight={0} onPress={recharge} />
  </View>
);

/** Formats "31/12/2026" as "31 Dec, 2026". Returns dates in other formats unchanged. */
const validity = (expiry = '') =>
  DateTimeUtility.convertDateFormatterV2(expiry, 'DD/MM/YYYY', 'DD MMM, YYYY') || expiry;

/**
 * Counts that are missing or null are shown as 0, so an account without figures reads "0/0". With
 * 4 live jobs of 20 the text is "4/20". A database-only account gets no "Live Jobs" figure.
 */
function CorporateBox({ account, isDatabaseOnly }: { account: EmployerConfiguration; isDatabaseOnly: boolean }) {
  return (
    <View style={styles.box}>
      <Value value={validity(account.corporate_expiry)} caption="Validity" />
      {!isDatabaseOnly && (
        <Value value={`${account.no_of_jobs_live ?? 0}/${account.no_of_jobs_live_limit ?? 0}`} caption="Live Jobs" />
      )}
      <Value value={`${account.total_unlocked ?? 0}/${account.unlock_limit ?? 0}`} caption="Unlocked" />
    </View>
  );
}

/** Wallet balance, or the usage of the free trial or corporate plan, depending on the account. */
export const AccountBox = observer(() => {
  const { userData, isLoading } = useStore(ProfileStore);
  // Until there is user data the box takes no space. This also lets the code below read userData
  // without checks.
  if (isLoading || !userData) return null;
  // Without a configuration, the empty object keeps the destructuring from throwing, and the
  // corporate row falls back to zeros.
  const account = userData.employer_configuration ?? {};
  const { free_trial, is_database_only_account } = account;

  // Comes before the employer type, so a trial wins over a wallet. An empty trial object is truthy
  // too and shows "0/0 calls".
  if (free_trial) {
    const { responses_received = 0, responses_limit = 0 } = free_trial;
    return (
      <ValueWithButton
        value={`${responses_received}/${responses_limit} calls `}
        caption="FREE TRIAL"
        button="UPGRADE"
      />
    );
  }
  // userData only selects this row. The amount itself is read from UserConfigurationModel.
  if (userData.employer_type === 'wallet') {
    return (
      <ValueWithButton
        value={UserConfigurationModel.balance}
        caption={AppStrings.wallet_balance}
        button={AppStrings.recharge}
      />
    );
  }
  // Has to stay above the last return, which draws the corporate row for every type that hasn't
  // been handled by then.
  if (userData.employer_type === 'corporate_expired') return null;
  return <CorporateBox account={account} isDatabaseOnly={Boolean(is_database_only_account)} />;
});

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 14,
    backgroundColor: Colors.blue_grey,
  },
  value: { flexShrink: 1, marginRight: 8 },
  number: { fontSize: 16, fontWeight: '700', color: Colors.text_dark },
  caption: { fontSize: 11, marginTop: 2 },
});

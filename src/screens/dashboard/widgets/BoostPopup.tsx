/*
 * Shows in a sheet whether a job post can be boosted, judging by the boost data in the home store.
 * The popup sends nothing itself: a tap on the button only calls `onPress`, and the store's
 * loading flag then disables the button and shows a spinner. The support number is loaded by the
 * outer component and passed down to the one case that displays it.
 */
import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { callToNumber } from '@/core/utility/outsideApps';
import { Settings } from '@/settings';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { useSupportNumber } from '@/ui/useSupportNumber';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { FilledButton } from '@/ui/widgets/FilledButton';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { SheetWindow } from '@/ui/widgets/SheetWindow';
import { IconLine } from './IconLine';

interface BoostPopupProps {
  /**
   * Optional: without it, the sheet's ways to close do nothing.
   */
  onRequestClose?: () => void;
  /** Called when the employer confirms the boost. */
  onPress?: () => void;
}

/** Asks for confirmation before a job post is boosted, or tells why it can't be. */
export const BoostPopup = observer(function BoostPopup({ onRequestClose = () => {}, onPress }: BoostPopupProps) {
  // Read from the store and not from a prop, so the spinner follows whoever changes the flag.
  const { statusLoading } = useStore(HomeStore);
  const supportNumber = useSupportNumber();
  return (
    <SheetWindow panelStyle={styles.panel} onClose={onRequestClose}>
      <SheetHeader title="Boost" onClose={onRequestClose} />
      <Allowance supportNumber={supportNumber} onPress={onPress} />
      {statusLoading && <ActivityIndicator size="small" color={Colors.primary} style={styles.line} />}
    </SheetWindow>
  );
});

interface AllowanceProps extends Pick<BoostPopupProps, 'onPress'> {
  /** The support desk's current phone number. Empty until it is loaded. */
  supportNumber: string;
}

/**
 * Chooses one of three contents, and the order of the checks matters: first permission, then the
 * number of boosts left. It is an observer in its own right, so it redraws when the data arrives
 * or the loading flag changes.
 */
const Allowance = observer(function Allowance({ supportNumber, onPress }: AllowanceProps) {
  const { boostData, statusLoading } = useStore(HomeStore);
  // Without boost data the sheet has only its header, and the spinner if something is loading.
  if (!boostData) return null;
  const { is_allowed, boosts_left } = boostData;
  // A missing number is shown as 0, which gives "0 Boosts available".
  const left = `${boosts_left ?? 0} Boosts available`;
  // Permission wins over the count: with `is_allowed` true and 0 left, the employer can still
  // boost.
  if (is_allowed) {
    return (
      <>
        <AppTextView style={styles.line}>{left}</AppTextView>
        <AppTextView style={[styles.line, styles.bold]}>Are you sure you want to boost this Job Post?</AppTextView>
        <FilledButton label="Boost" disabled={statusLoading} style={styles.button} onPress={onPress}>
          <MaterialCommunityIcons name="rocket" size={18} color={Colors.white} />
          <AppTextView style={styles.buttonText}>Boost</AppTextView>
        </FilledButton>
      </>
    );
  }
  // Not allowed although some are left, for example 2: today's boost is used up, and the next one
  // comes tomorrow. With 0 or no number, the code falls through to the exhausted limit.
  if (boosts_left) {
    return (
      <>
        <IconLine bold icon="rocket">
          You have already used 1 boost today
        </IconLine>
        <IconLine icon="check">{left}</IconLine>
        <IconLine icon="calendar">Next boost will be available tomorrow.</IconLine>
      </>
    );
  }
  return (
    <>
      <AppTextView style={[styles.line, styles.bold]}>Sorry, Boost limit has been exhausted</AppTextView>
      <AppTextView style={styles.line}>For further info kindly contact support</AppTextView>
      <SupportNumbers current={supportNumber} />
    </>
  );
});

/** The support desk's fixed number and its current one from the marketplace. */
function SupportNumbers({ current }: { current: string }) {
  // The set drops the current number if it equals the fixed one, and the filter drops it while it
  // is still empty. The list then has a single entry and no slash, and each number is unique, as
  // its use as a key requires.
  const numbers = [...new Set([Settings.SUPPORT_PHONE_NUMBER, current])].filter(Boolean);
  return (
    <IconLine icon="phone">
      Call{' '}
      {numbers.map((number, index) => (
        <Fragment key={number}>
          {index > 0 && ' / '}
          <AppTextView accessibilityRole="link" style={styles.number} onPress={() => callToNumber(number)}>
            {number}
          </AppTextView>
        </Fragment>
      ))}
    </IconLine>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 30, paddingTop: 10, paddingBottom: 20 },
  line: { marginTop: 12 },
  bold: { fontWeight: '700' },
  button: { flexDirection: 'row', gap: 8, alignSelf: 'center', minWidth: 120, height: 40, marginTop: 16 },
  buttonText: { color: Colors.white },
  number: { color: Colors.primary },
});

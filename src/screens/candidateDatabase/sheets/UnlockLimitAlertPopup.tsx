/*
 * Tells the employer that unlocking is paused, when it can go on and how to call support. The
 * popup keeps no open state: the header and the "Okay" button both call onClose, and it stays
 * until the parent stops drawing it.
 */
import { StyleSheet } from 'react-native';
import { callToNumber } from '@/core/utility/outsideApps';
import { ScrollView } from '@/platform/ScrollView';
import { Colors } from '@/ui/theme/Colors';
import { useSupportNumber } from '@/ui/useSupportNumber';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { ModalWindow } from '@/ui/widgets/ModalWindow';
import { SheetHeader } from '@/ui/widgets/SheetHeader';

interface UnlockLimitAlertPopupProps {
  /** When the employer can unlock candidates again. */
  unlockLimitAlertTime: string;
  onClose: () => void;
}

export function UnlockLimitAlertPopup({ unlockLimitAlertTime, onClose }: UnlockLimitAlertPopupProps) {
  // The number is drawn only when it is not an empty string, so a tap always has something to
  // dial.
  const number = useSupportNumber();
  // The time is printed exactly as it arrives, so the caller must pass text that is ready to read.
  // The explicit space before it is needed because JSX drops white space at the end of a line.
  return (
    <ModalWindow animationType="slide">
      <ScrollView style={styles.dialog} contentContainerStyle={styles.content}>
        <SheetHeader title="Candidate Data Unlock Alert" onClose={onClose} />
        <AppTextView>Hi, We have noticed that you are unlocking candidates too fast.</AppTextView>
        <AppTextView>
          To ensure that your Zentrovia account is not being misused, we have added a limit on allowed unlocks.
        </AppTextView>
        <AppTextView>
          You can continue unlocking candidates after{' '}
          <AppTextView style={styles.bold}>{unlockLimitAlertTime}</AppTextView>
        </AppTextView>
        <AppTextView>For Any Queries, Contact Support:</AppTextView>
        {number !== '' && (
          <AppTextView accessibilityRole="link" style={styles.number} onPress={() => callToNumber(number)}>
            {number}
          </AppTextView>
        )}
        <ButtonV2 title="Okay" type="primary" width={100} height={44} style={styles.okay} onPress={onClose} />
      </ScrollView>
    </ModalWindow>
  );
}

/**
 * A ScrollView grows to fill its parent by default. With flexGrow 0 the dialog is only as tall as
 * its content, until it reaches 90% of the height and starts to scroll.
 */
const styles = StyleSheet.create({
  dialog: { flexGrow: 0, width: '95%', maxHeight: '90%', borderRadius: 10, backgroundColor: Colors.white },
  content: { gap: 10, paddingHorizontal: 20, paddingVertical: 12 },
  bold: { fontWeight: '700', color: Colors.text_black },
  number: { paddingVertical: 10, fontWeight: '700', textDecorationLine: 'underline', color: Colors.primaryNew },
  okay: { alignSelf: 'center' },
});

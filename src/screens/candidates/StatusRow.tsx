/*
 * Draws the bottom row of a candidate card as one button, with the current status and a downward
 * chevron. The status is worked out from the candidate together with the type of the list's store,
 * and a tap hands the whole candidate to `taps.openStatus`. Nothing is changed here.
 */
import { StyleSheet } from 'react-native';
import { statusLabel, statusOf } from '@/stores/candidates/CandidateStatus';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import type { CandidateCardProps } from './types';

/** The candidate's status. A tap opens the sheet that changes it. */
export function StatusRow({ item, taps }: CandidateCardProps) {
  // A status without a label becomes an empty text; otherwise the spoken label below would contain
  // the word "undefined".
  const label = statusLabel(statusOf(item, taps.store.type)) ?? '';
  return (
    <Touchable
      label={`Status of ${item.full_name ?? ''}: ${label}`}
      style={styles.row}
      onPress={() => taps.openStatus(item)}
    >
      <AppTextView style={styles.title}>
        {'STATUS | '}
        <AppTextView style={styles.status}>{label}</AppTextView>
      </AppTextView>
      <MaterialCommunityIcons name="chevron-down" size={20} color={Colors.primary} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    height: 44,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderColor: '#D9D9D9',
  },
  title: { fontSize: 12, fontWeight: 'bold' },
  status: { fontSize: 12, fontWeight: 'bold', color: Colors.primary },
});

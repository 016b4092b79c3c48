/*
 * Draws a pressable strip with the number of missed calls, as wide as its content.
 */
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { MissedCallStrip } from '@/ui/widgets/MissedCallStrip';
import { Touchable } from '@/ui/widgets/Touchable';

interface MissedCallsProps {
  /**
   * JobCard leaves out the strip for 0 or a missing count.
   */
  count: number;
  /**
   * Margin (px) below the strip; none if left out.
   */
  gap?: number;
  onPress: () => void;
}

/** Opens the candidates whose calls were missed. */
export const MissedCalls = ({ count, gap, onPress }: MissedCallsProps) => (
  <Touchable style={{ alignSelf: 'flex-start', marginBottom: gap }} onPress={onPress}>
    <MissedCallStrip text={`See ${count} Missed Calls`}>
      <MaterialCommunityIcons name="menu-right" size={20} color={Colors.primary} style={{ marginRight: -10 }} />
    </MissedCallStrip>
  </Touchable>
);

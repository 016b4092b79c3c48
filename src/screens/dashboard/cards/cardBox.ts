/*
 * The white box shared by JobCard and JobItemDraft; `overflow` clips coloured children to its
 * round corners.
 */
import type { ViewStyle } from 'react-native';
import { Colors } from '@/ui/theme/Colors';

export const cardBox: ViewStyle = {
  borderRadius: 5,
  backgroundColor: Colors.white,
  overflow: 'hidden',
  boxShadow: '0 1px 2px rgba(0, 0, 0, 0.2)',
};

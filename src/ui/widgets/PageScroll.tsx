import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { FieldScrollView } from '@/platform/FieldScrollView';
import { column } from '@/ui/theme/column';

interface PageScrollProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** The scroll view of a page. It stays narrow on a tablet, and keeps the focused field above the keyboard. */
export const PageScroll = ({ contentContainerStyle, ...scroll }: PageScrollProps) => (
  <FieldScrollView {...scroll} contentContainerStyle={[column, contentContainerStyle]} />
);

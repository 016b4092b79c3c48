import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { FieldScrollView } from '@/platform/FieldScrollView';
import { column } from '@/ui/theme/column';

interface PageScrollProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** The scrolled part of a page. */
export const PageScroll = ({ contentContainerStyle, ...scroll }: PageScrollProps) => (
  <FieldScrollView {...scroll} contentContainerStyle={[column, contentContainerStyle]} />
);

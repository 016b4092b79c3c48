import type { Ref } from 'react';
import { ScrollView as NativeScrollView, type ScrollViewProps } from 'react-native';

export type ScrollView = NativeScrollView;

/** While a field has the focus, also long after its keyboard has gone, the phone's own would take a tap for itself. */
export const ScrollView = (props: ScrollViewProps & { ref?: Ref<NativeScrollView> }) => (
  <NativeScrollView keyboardShouldPersistTaps="handled" {...props} />
);

import type { Ref } from 'react';
import { ScrollView as NativeScrollView, type ScrollViewProps } from 'react-native';

export type ScrollView = NativeScrollView;

/**
 * A scroll view in which a tap counts while a field has the focus. By default React Native uses that tap only to close
 * the keyboard, even if the keyboard is closed already.
 */
export const ScrollView = (props: ScrollViewProps & { ref?: Ref<NativeScrollView> }) => (
  <NativeScrollView keyboardShouldPersistTaps="handled" {...props} />
);

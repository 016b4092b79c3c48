import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useOnMount } from '@/ui/useOnMount';
import { SheetWindow } from './SheetWindow';

interface BottomSheetProps {
  mountingEvent?: string;
  mountingEventAttributes?: Record<string, unknown>;
  style?: StyleProp<ViewStyle>;
  /** Called by a tap beside the panel and by the back key; without it neither closes the sheet. */
  outsideClickCallback?: () => void;
  children?: ReactNode;
}

/** The frame of the app's sheets. It is shown for as long as its caller draws it. */
export function BottomSheet({
  mountingEvent,
  mountingEventAttributes = {},
  style,
  outsideClickCallback,
  children,
}: BottomSheetProps) {
  useOnMount(() => {
    if (mountingEvent) AppAnalytics.logEvent(mountingEvent, mountingEventAttributes);
  });
  return (
    <SheetWindow panelStyle={[styles.panel, style]} onClose={outsideClickCallback}>
      {children}
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: 20, borderTopRightRadius: 20, paddingVertical: 20 },
});

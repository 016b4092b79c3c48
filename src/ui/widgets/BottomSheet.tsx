import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useOnMount } from '@/ui/useOnMount';
import { SheetWindow } from './SheetWindow';

interface BottomSheetProps {
  mountingEvent?: string;
  mountingEventAttributes?: Record<string, unknown>;
  style?: StyleProp<ViewStyle>;
  /** Called for a tap beside the panel and for the back key. Without it, these don't close the sheet. */
  outsideClickCallback?: () => void;
  children?: ReactNode;
}

/**
 * A sheet at the bottom of the screen, which can log an event when it opens. The caller closes it by not rendering it.
 */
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

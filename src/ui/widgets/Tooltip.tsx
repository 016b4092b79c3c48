import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Window } from './Window';

interface TooltipProps {
  isVisible: boolean;
  /** Called by a tap beside the box and by the back key. */
  onClose: () => void;
  content: ReactNode;
  /** Below, or above where there is no room; or at the left. */
  side?: 'vertical' | 'left';
  style?: StyleProp<ViewStyle>;
  /** What the box explains. */
  children: ReactNode;
}

const GAP = 8;

/** A black box beside what it explains, over everything else. */
export function Tooltip({ isVisible, onClose, content, side = 'vertical', style, children }: TooltipProps) {
  const anchor = useRef<View>(null);
  const [explained, setExplained] = useState({ x: 0, y: 0, width: 0, height: 0 });
  const [boxHeight, setBoxHeight] = useState(0);
  const screen = useWindowDimensions();
  useEffect(() => {
    if (isVisible) anchor.current?.measureInWindow((x, y, width, height) => setExplained({ x, y, width, height }));
  }, [isVisible]);

  const { x, y, width, height } = explained;
  let arrow = { top: y + height / 2, left: x - GAP };
  let box: ViewStyle = { top: Math.max(GAP, arrow.top - boxHeight / 2), right: screen.width - arrow.left };
  if (side === 'vertical') {
    const isBelow = y + height + GAP + boxHeight <= screen.height;
    const edge = isBelow ? y + height + GAP : y - GAP;
    arrow = { top: edge, left: x + width / 2 };
    box = { top: isBelow ? edge : edge - boxHeight };
  }
  return (
    <>
      <View ref={anchor} collapsable={false}>
        {children}
      </View>
      <Window animationType="fade" visible={isVisible} onRequestClose={onClose}>
        <View style={[styles.arrow, arrow]} />
        <View
          accessibilityLiveRegion="polite"
          tabIndex={-1}
          style={[styles.box, box, style]}
          onLayout={({ nativeEvent }) => setBoxHeight(nativeEvent.layout.height)}
        >
          {content}
        </View>
        <Pressable accessibilityRole="button" accessibilityLabel="Dismiss" style={styles.beside} onPress={onClose} />
      </Window>
    </>
  );
}

const styles = StyleSheet.create({
  // Half of it sticks out of the box.
  arrow: {
    position: 'absolute',
    zIndex: 1,
    width: 12,
    height: 12,
    margin: -6,
    backgroundColor: 'black',
    transform: [{ rotate: '45deg' }],
  },
  // It takes the focus when the tooltip opens.
  box: {
    position: 'absolute',
    zIndex: 1,
    left: 10,
    right: 10,
    padding: 10,
    borderRadius: 10,
    outlineWidth: 0,
    backgroundColor: 'black',
  },
  beside: { flex: 1 },
});

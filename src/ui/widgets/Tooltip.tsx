import { observer } from 'mobx-react-lite';
import { type ReactNode, useContext, useEffect, useId, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { onBackKey } from '@/platform/backKey';
import { Colors } from '@/ui/theme/Colors';
import { CloseButton } from './CloseButton';
import { Tooltips } from './TooltipLayer';
import { useMayCover } from './Window';

interface TooltipProps {
  isVisible: boolean;
  /** Called for a tap beside the tooltip, for its close button and for the back key. */
  onClose: () => void;
  content: ReactNode;
  /** "vertical": below the content, or above it if there isn't enough space. "left": at its left. */
  side?: 'vertical' | 'left';
  style?: StyleProp<ViewStyle>;
  /** The content that the tooltip explains. */
  children: ReactNode;
}

const GAP = 8;
const MARGIN = 10;
/** Largest width of a tooltip at the left. On a tablet it would otherwise cover the whole row. */
const WIDEST = 340;

interface Area {
  width: number;
  height: number;
}

function placeOf(
  { x, y, width, height }: Area & { x: number; y: number },
  boxHeight: number,
  side: TooltipProps['side'],
  screen: Area,
): { arrow: ViewStyle; box: ViewStyle } {
  if (side === 'left') {
    const arrow = { top: y + height / 2, left: x - GAP };
    // A high tooltip extends downwards, because the buttons of the title bar are above.
    const top = Math.max(y - GAP, arrow.top - boxHeight / 2);
    return { arrow, box: { top, left: Math.max(MARGIN, arrow.left - WIDEST), right: screen.width - arrow.left } };
  }
  const isBelow = y + height + GAP + boxHeight <= screen.height;
  const edge = isBelow ? y + height + GAP : y - GAP;
  return { arrow: { top: edge, left: x + width / 2 }, box: { top: isBelow ? edge : edge - boxHeight } };
}

/** A black box beside its content, above everything else on the page. */
export const Tooltip = observer(function Tooltip(props: TooltipProps) {
  const { isVisible, onClose, content, side = 'vertical', style, children } = props;
  const tips = useContext(Tooltips);
  const id = useId();
  const isOpen = useMayCover() && isVisible;
  const anchor = useRef<View>(null);
  /** Position of the content in the window. The tooltip isn't rendered until this has been measured. */
  const [explained, setExplained] = useState<Area & { x: number; y: number }>();
  /** Height of the tooltip. It stays invisible until this has been measured. */
  const [boxHeight, setBoxHeight] = useState<number>();
  const screen = useWindowDimensions();
  const latest = useRef(onClose);
  latest.current = onClose;

  useEffect(() => {
    if (!isOpen) return;
    let isGone = false;
    anchor.current?.measureInWindow((x, y, width, height) => {
      if (!isGone) setExplained({ x, y, width, height });
    });
    const stopBackKey = onBackKey(() => {
      latest.current();
      return true;
    });
    return () => {
      isGone = true;
      stopBackKey();
      setExplained(undefined);
      setBoxHeight(undefined);
    };
  }, [isOpen, screen]);

  const place = explained && placeOf(explained, boxHeight ?? 0, side, screen);
  const tip = isOpen && place && (
    <>
      {boxHeight !== undefined && <View style={[styles.arrow, place.arrow]} />}
      <View
        accessibilityLiveRegion="polite"
        style={[styles.box, place.box, style, boxHeight === undefined && styles.unseen]}
        onLayout={({ nativeEvent }) => setBoxHeight(nativeEvent.layout.height)}
      >
        <View style={styles.content}>{content}</View>
        <CloseButton label={AppStrings.dismiss} onPress={onClose} color={Colors.white} />
      </View>
    </>
  );

  useEffect(() => {
    if (tip) tips?.set(id, { box: tip, onClose: () => latest.current() });
    else tips?.delete(id);
  });
  useEffect(() => () => void tips?.delete(id), [tips, id]);

  return (
    <>
      <View ref={anchor} collapsable={false}>
        {children}
      </View>
      {!tips && tip}
    </>
  );
});

const styles = StyleSheet.create({
  // A rotated square, of which one half is outside of the box.
  arrow: {
    position: 'absolute',
    zIndex: 1,
    width: 12,
    height: 12,
    margin: -6,
    backgroundColor: 'black',
    transform: [{ rotate: '45deg' }],
  },
  box: {
    position: 'absolute',
    zIndex: 1,
    left: MARGIN,
    right: MARGIN,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 10,
    borderRadius: 10,
    backgroundColor: 'black',
  },
  unseen: { opacity: 0 },
  content: { flexShrink: 1, flexGrow: 1, paddingVertical: 6 },
});

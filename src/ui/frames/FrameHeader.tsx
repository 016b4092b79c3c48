/*
 * Draws the bar at the top of a page in a row: a left slot of fixed width for the back arrow or
 * the menu button, then the title in the space that remains, then the caller's children. It keeps
 * no state, so what it shows follows from its properties, and presses go to `onBackPress` or to
 * `navigation`. `HeaderText` is a text button in the bar's title colour, which a caller can pass
 * among the children.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigation } from '@/core/navigation/navigation';
import { AppStrings } from '@/core/strings/AppStrings';
import { Feather, Ionicons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

export interface FrameHeaderProps {
  /** The title, or a function that renders something in its place. */
  title?: string | (() => ReactNode);
  showBack: boolean;
  /** By default, goes back one screen. */
  onBackPress?: () => void;
  /**
   * Has no effect while `showBack` is set, as both buttons share the left slot.
   */
  showHamburger?: boolean;
  /** Removes the shadow, for a tab bar directly below. */
  flat?: boolean;
  /** Content at the right. */
  children?: ReactNode;
}

/**
 * A `title` function is called during this render, not mounted as a component, so hooks inside it
 * would count as hooks of `FrameHeader`. The default back action is wrapped in an arrow function
 * so that no press argument reaches `goBack`, whose optional parameter is a fallback such as
 * `leaveApp`.
 */
export function FrameHeader({ title, showBack, onBackPress, showHamburger, flat, children }: FrameHeaderProps) {
  return (
    <View style={[styles.bar, !flat && styles.shadow]}>
      <View style={styles.left}>
        {showBack ? (
          <Touchable
            label={AppStrings.back}
            style={styles.control}
            onPress={onBackPress ?? (() => navigation.goBack())}
          >
            <Ionicons name="arrow-back" size={24} color={Colors.white} />
          </Touchable>
        ) : (
          showHamburger && (
            <Touchable label={AppStrings.menu} style={styles.control} onPress={navigation.openDrawer}>
              <Feather name="menu" size={25} color={Colors.white} />
            </Touchable>
          )
        )}
      </View>
      <View style={styles.middle}>
        {typeof title === 'function'
          ? title()
          : title && (
              <AppTextView isPageTitle numberOfLines={2} style={styles.title}>
                {title}
              </AppTextView>
            )}
      </View>
      {children}
    </View>
  );
}

/** A text button in the header. */
export function HeaderText({ text, space, onPress }: { text: string; space: number; onPress?: () => void }) {
  // The space is padding of the button itself, not a margin around it.
  return (
    <Touchable style={{ padding: space }} onPress={onPress}>
      <AppTextView style={styles.text}>{text}</AppTextView>
    </Touchable>
  );
}

/**
 * `minHeight` lets a title of two lines stretch the bar. `left` keeps its width without a button,
 * so titles start at the same place on each page.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: 10,
    backgroundColor: Colors.primary,
  },
  // Without the zIndex, the page would cover the shadow.
  shadow: { zIndex: 1, boxShadow: '0 2px 4px rgba(0, 0, 0, 0.25)' },
  left: { width: 45 },
  control: { alignItems: 'flex-start', justifyContent: 'center', height: 44 },
  middle: { flex: 1 },
  title: { fontSize: 19, textAlign: 'left', color: Colors.white },
  text: { color: Colors.white },
});

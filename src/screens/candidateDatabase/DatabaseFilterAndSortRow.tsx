/*
 * Draws the "Filters" and "Sort by" buttons in a strip that slides with the animated style from
 * its parent. Presses go straight to the store of the database page, which also supplies the sort
 * options. Only the sort button can look applied, which swaps its colours and its icon.
 */
import { observer } from 'mobx-react-lite';
import { Animated, Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import { useDatabase } from './DatabaseContext';
import type { SlidingStyle } from './useHideOnScroll';

interface PillProps {
  title: string;
  icon: ImageSourcePropType;
  isApplied?: boolean;
  onPress: () => void;
}

/**
 * Not an observer: it gets plain values, so whatever it shows from the store has to be read in the
 * row below.
 */
const Pill = ({ title, icon, isApplied = false, onPress }: PillProps) => (
  <Touchable style={[styles.pill, isApplied && styles.appliedPill]} onPress={onPress}>
    <Image source={icon} style={styles.icon} />
    <AppTextView style={[styles.title, isApplied && styles.appliedTitle]}>{title}</AppTextView>
  </Touchable>
);

/** The buttons for filters and sort order. They float over the top of the list, but the Tab key reaches them first. */
export const DatabaseFilterAndSortRow = observer(function DatabaseFilterAndSortRow({
  animationStyle,
}: {
  animationStyle: SlidingStyle;
}) {
  // The press handlers are passed on as bare functions, without the store in front of the call, so
  // they have to work without being called as its methods.
  const store = useDatabase();
  const { sortOptions } = store;
  // Neither button appears until the sort options are there, although "Filters" doesn't use them.
  // The return comes after the hook, which has to run at every render.
  if (!sortOptions) return null;
  // The first suggestion counts as the default order. If it is selected, the button looks plain;
  // if the second one is selected instead, the button is filled and its icon white.
  const isSorted = !sortOptions.datasource?.suggestions?.[0]?.selected;
  return (
    <Animated.View style={[styles.area, animationStyle]}>
      <View style={[column, styles.row]}>
        <Pill title="Filters" icon={require('@/Assets/Images/filter_icon.png')} onPress={store.onPressFilters} />
        <Pill
          title="Sort by"
          icon={
            isSorted ? require('@/Assets/Images/sort_by_icon_white.png') : require('@/Assets/Images/sort_by_icon.png')
          }
          isApplied={isSorted}
          onPress={store.onPressSortBy}
        />
      </View>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: '5%', paddingVertical: 6 },
  area: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: Colors.white,
    boxShadow: '0 2px 3px rgba(0, 0, 0, 0.15)',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 36,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: Colors.primaryNew,
    borderRadius: 18,
    backgroundColor: Colors.white,
  },
  appliedPill: { backgroundColor: Colors.primaryNew },
  icon: { width: 20, height: 20 },
  title: { fontSize: 14, color: Colors.primaryNew },
  appliedTitle: { color: Colors.white },
});

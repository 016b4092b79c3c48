/*
 * Draws one equally wide tab for each entry of the store's `tabsList`, in the order of that list.
 * It keeps no state of its own: a press passes the tab's key to the store, and the new selection
 * and counts come back through the observer.
 */
import { clickOnKey } from '@/platform/clickOnKey';
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { useDatabase } from './DatabaseContext';

/** The tabs with their numbers of candidates. A tap on the open tab reloads it. */
export const DatabaseTabs = observer(function DatabaseTabs() {
  const store = useDatabase();
  // The count is compared with `undefined`, so a tab with nobody in it still shows "(0)", while an
  // unknown count shows nothing.
  return (
    <View accessibilityRole="tablist" style={styles.tabs}>
      {store.tabsList.map(({ label, key, selected, count }) => (
        <Pressable
          key={key}
          accessibilityRole="tab"
          aria-selected={selected}
          style={[styles.tab, selected && styles.selectedTab]}
          onPress={() => void store.onChangeTab(key)}
          {...clickOnKey(' ')}
        >
          <AppTextView style={[styles.label, selected && styles.selectedLabel]}>{label}</AppTextView>
          {count !== undefined && <AppTextView style={styles.count}>({count})</AppTextView>}
        </Pressable>
      ))}
    </View>
  );
});

/**
 * Unselected tabs have a transparent border of the same width, so selecting one changes colours
 * without moving its label.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', backgroundColor: Colors.white },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingVertical: 4,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selectedTab: { borderBottomColor: Colors.primaryNew, backgroundColor: '#F4F6F9' },
  label: { fontSize: 14, fontWeight: '500', color: Colors.greyNew },
  selectedLabel: { fontWeight: '700', color: Colors.primaryNew },
  count: { fontSize: 12, color: Colors.greyNew },
});

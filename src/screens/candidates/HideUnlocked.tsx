/*
 * Offers a dropdown of periods and writes the chosen one into the store's search filters. It
 * doesn't load the list itself; that is left to the screen around it. As an observer it redraws
 * when the selection or the count of hidden profiles changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import type { ViewCandidatesBaseStore } from '@/stores/candidates/ViewCandidatesBaseStore';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { DropDown } from '@/ui/widgets/DropDown';

/** The filter that hides candidates whom the employer has unlocked recently. */
export const HideUnlocked = observer(function HideUnlocked({ store }: { store: ViewCandidatesBaseStore }) {
  // The count comes from the store and not from the dropdown. At 0 the line "(0 profiles hidden)"
  // is left out.
  const { hiddenUnlockedCandidatesCount: hidden, search } = store;
  // The options carry their own selected flag. If none is set, the label is undefined and nothing
  // is marked as chosen.
  const { hideUnlockedCandidatesDurationOptions: options } = search.filters;
  return (
    <View style={styles.section}>
      <AppTextView style={styles.label}>Exclude Candidates Unlocked</AppTextView>
      <DropDown
        title="Exclude Candidates Unlocked"
        options={options}
        selected={options.find(({ selected }) => selected)?.label}
        placeholder="Select"
        onChange={({ value }) => {
          // An empty value is logged as undefined, yet the filter below still receives the value
          // unchanged.
          AppAnalytics.logEvent(AnalyticsEvents.HIDE_UNLOCKED_PROFILES_CHECKBOX_OPTION_CLICKED, {
            option: value || undefined,
          });
          search.filters.hideUnlockedSince(value);
        }}
      />
      {hidden !== 0 && <AppTextView style={styles.hidden}>{`(${hidden} profiles hidden)`}</AppTextView>}
    </View>
  );
});

const styles = StyleSheet.create({
  section: {
    marginTop: 15,
    marginHorizontal: 20,
    paddingBottom: 15,
    borderBottomWidth: 0.5,
    borderColor: Colors.text_light_grey,
  },
  label: { marginBottom: 8, fontSize: 12, fontWeight: '500' },
  hidden: { marginTop: 6, fontSize: 12 },
});

/*
 * Shows the filter choices of one candidate list and starts a new load of that list on "APPLY" or
 * "RESET". The route's tab type picks the store, and the chips work directly on that store's
 * filter objects. The age range is different: it lives in the screen's own state and reaches the
 * store only through "APPLY". Both buttons change the search first, then call the API without
 * waiting for it, and leave the screen.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import type { StackParams } from '@/core/navigation/routeParams';
import { LoginModel } from '@/core/session/LoginModel';
import { AppStrings } from '@/core/strings/AppStrings';
import { type CandidateTab, CandidateTabType } from '@/stores/candidates/CandidateTabType';
import { useListOf } from '@/stores/candidates/tabStores';
import { BaseView } from '@/ui/frames/BaseView';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Chips } from '@/ui/widgets/Chips';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { Touchable } from '@/ui/widgets/Touchable';
import { AgeRange } from './AgeRange';
import { HideUnlocked } from './HideUnlocked';

/**
 * Adds this screen's parameters to the shared route types, so that the route's type and tab are
 * checked by the compiler.
 */
declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    /** The tab whose list is filtered, and the key of the screen to which it belongs. */
    FilterNew: { type: CandidateTab; screenKey?: string };
  }
}

/** A/B test: half of the employers can hide recently unlocked candidates, the other half only all unlocked ones. */
const offersDuration = () => (LoginModel.data.userId || 0) % 10 < 5;

/**
 * The same margins for all groups of chips. Their titles differ, so those are passed separately.
 */
const chips = { marginTop: 10, marginHorizontal: 20 };

/** The filters of one candidate list. Chosen chips stay selected when the screen is left, but only "APPLY" searches. */
const FilterNew = observer(function FilterNew() {
  // The tab type is required. It selects the list to filter and, further down, which groups of
  // chips are offered.
  const { type } = useRoute<RouteProp<StackParams, 'FilterNew'>>().params;
  const store = useListOf(type);
  const { filters } = store.search;
  // A draft that starts from the stored age. If the screen is left without "APPLY", the draft is
  // lost, while changed chips stay changed.
  const [ageValue, setAgeValue] = useState(filters.age);
  // The duration dropdown needs both this tab and a user id whose last digit is 0 to 4: id 123
  // gives 3 and gets it, id 127 gives 7 and gets the "EXCLUDE UNLOCKED CANDIDATES" chips instead.
  // A missing id counts as 0. Candidate status and missed call are left out here and appear for
  // the other tabs.
  const isDatabase = type === CandidateTabType.MATCHED_CANDIDATES;

  // The age has to be handed over before the call, because until then the store knows only the old
  // range. The screen closes at once and the list loads behind it.
  const apply = () => {
    store.search.applyFilter(type, ageValue);
    void store.callAPI();
    AppAnalytics.logEvent(AnalyticsEvents.VC_CLICK_FILTER_APPLIED);
    navigation.pop();
  };
  // The age draft needs no reset of its own, since the screen is popped and the next visit starts
  // again from the stored filters.
  const reset = () => {
    AppAnalytics.logEvent(AnalyticsEvents.VC_CLICK_FILTER_RESET);
    store.search.resetFilter();
    void store.callAPI();
    navigation.pop();
  };

  return (
    <BaseView title="Filters" isLogOutVisible={false}>
      <PageScroll style={styles.choices} contentContainerStyle={styles.content}>
        {isDatabase && offersDuration() && <HideUnlocked store={store} />}
        {!isDatabase && <Chips {...chips} title="Candidate Status" data={filters.candidateStatus} />}
        <Chips {...chips} title={AppStrings.location} data={filters.location_filter} isSingleSelect />
        <Chips {...chips} title={AppStrings.qualification} data={filters.qualifications} />
        <Chips {...chips} title={AppStrings.english_requirements} data={filters.english_required} />
        <Chips {...chips} title={AppStrings.experience} data={filters.experience} />
        <Chips {...chips} title={AppStrings.gender} data={filters.gender} />
        {!isDatabase && <Chips {...chips} title="Missed call" data={filters.missed_call} isSingleSelect />}
        {filters.skills.length > 0 && <Chips {...chips} title="SKILLS" data={filters.skills} />}
        {!offersDuration() && (
          <Chips {...chips} title="EXCLUDE UNLOCKED CANDIDATES" data={filters.exclude_unlocked} isSingleSelect />
        )}
        <AgeRange value={ageValue} onChange={setAgeValue} />
      </PageScroll>
      <View style={styles.bar}>
        <Touchable style={styles.button} onPress={reset}>
          <AppTextView style={styles.reset}>RESET</AppTextView>
        </Touchable>
        <Touchable style={[styles.button, styles.apply]} onPress={apply}>
          <AppTextView style={styles.applyText}>APPLY</AppTextView>
        </Touchable>
      </View>
    </BaseView>
  );
});

export default FilterNew;

const styles = StyleSheet.create({
  choices: { flex: 1 },
  content: { paddingBottom: 30 },
  bar: { flexDirection: 'row', borderTopWidth: 0.5, borderColor: Colors.text_light_grey },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 45 },
  reset: { fontWeight: '600' },
  apply: { backgroundColor: Colors.primary },
  applyText: { fontWeight: '600', color: Colors.white },
});

/*
 * Shows one tab of a job's candidates: the sort and filter bar, a paged list of cards and the
 * sheets over it. The list store for the tab holds the data, and one CandidateTaps object carries
 * presses from the cards and sheets to it. On mount the store is opened for the job; later loads
 * come from a retry, a pull to refresh or the tab coming into view.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { type ListRenderItem, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useStore, useVisit } from '@/core/stores/useStore';
import { inertRef } from '@/platform/inertRef';
import type { ListedCandidate } from '@/stores/candidates/CandidateListStore';
import { type CandidateTab, CandidateTabType } from '@/stores/candidates/CandidateTabType';
import type { ShownJob } from '@/stores/candidates/ShownJob';
import { useListOf } from '@/stores/candidates/tabStores';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { PagedFlatList } from '@/ui/lists/PagedFlatList';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { CandidateItem } from './CandidateItem';
import { CandidateTaps } from './CandidateTaps';
import { ExplainerVideo } from './ExplainerVideo';
import { ListHeader } from './ListHeader';
import { ListSheets } from './ListSheets';
import { SortAndFilter } from './SortAndFilter';

/**
 * Each tab type needs an entry here, because the landing event is looked up by type on mount.
 */
const landings = {
  [CandidateTabType.MATCHED_CANDIDATES]: AnalyticsEvents.LAND_ON_MATCHED_CANDIDATE,
  [CandidateTabType.CONTACTED_CANDIDATES]: AnalyticsEvents.LAND_ON_CONTACTED_CANDIDATE,
  [CandidateTabType.UNLOCKED_CANDIDATES]: AnalyticsEvents.LAND_ON_UNLOCKED_CANDIDATE,
};

interface CandidatesProps {
  type: CandidateTab;
  job: NonNullable<ShownJob['job']>;
  initialFilter: unknown;
  /**
   * False while another tab is in front. This tab then stays mounted but inert, so it keeps its
   * list and open sheets.
   */
  isShown: boolean;
}

/** One tab of a job post's candidates. */
export const Candidates = observer(function Candidates({ type, job, initialFilter, isShown }: CandidatesProps) {
  const homeStore = useStore(HomeStore);
  const store = useListOf(type);
  const screenKey = useVisit()?.screenKey;
  // Created once per mounted tab. A new object on each render would forget which sheets are open
  // and would give renderItem a new identity.
  const [taps] = useState(() => new CandidateTaps(store, homeStore, screenKey));

  // Runs once, so a different job or initialFilter passed later does not open the store again.
  useOnMount(() => {
    AppAnalytics.logEvent(landings[type]);
    store.open(job.id, job.title, initialFilter);
  });

  // The store's lacksUnlocked is read when the tab is shown but is not a dependency. A change to
  // it while the tab stays in front does not start a load; the next switch to this tab does.
  useEffect(() => {
    if (isShown && store.lacksUnlocked) void store.callAPI();
  }, [store, isShown]);

  // Keeps the same function between renders, so that the list does not redraw its rows for a new
  // renderItem.
  const renderItem: ListRenderItem<ListedCandidate> = useCallback(
    ({ item }) => <CandidateItem item={item} taps={taps} />,
    [taps],
  );
  return (
    <View ref={inertRef(!isShown)} style={styles.tab}>
      <BaseViewNew storeObject={store} showHeader={false} onErrorRetryPress={() => void store.callAPI()}>
        <SortAndFilter taps={taps} />
        <List taps={taps} renderItem={renderItem} />
      </BaseViewNew>
      <ListSheets taps={taps} />
      {type === CandidateTabType.MATCHED_CANDIDATES && <ExplainerVideo />}
    </View>
  );
});

interface ListProps {
  taps: CandidateTaps;
  renderItem: ListRenderItem<ListedCandidate>;
}

/**
 * An observer of its own, so that new pages or a change of isRefreshing redraw the list without
 * redrawing the whole tab.
 */
const List = observer(function List({ taps, renderItem }: ListProps) {
  const { store } = taps;
  return (
    <PagedFlatList
      list={store.pages}
      renderItem={renderItem}
      style={store.pages.items.length > 0 && styles.cards}
      contentContainerStyle={styles.content}
      ListHeaderComponent={<ListHeader taps={taps} />}
      isRefreshing={store.isRefreshing}
      onRefresh={() => void store.callAPI(false, true)}
    />
  );
});

const styles = StyleSheet.create({
  tab: { flex: 1 },
  // Only a list with cards is grey. An empty one is as white as the message that the frame shows.
  cards: { backgroundColor: Colors.view_light_grey },
  content: { paddingBottom: 24 },
});

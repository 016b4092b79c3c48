import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { ErrorNoData } from '@/ui/widgets/ErrorNoData';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { CandidatesList } from './cards/CandidatesList';
import { DatabaseBulkOperationsSticky } from './DatabaseBulkOperationsSticky';
import { useDatabase } from './DatabaseContext';
import { DatabaseFilterAndSortRow } from './DatabaseFilterAndSortRow';
import { DatabaseNotice } from './DatabaseNotice';
import { DatabsePageNoCandidatesFoundState } from './DatabsePageNoCandidatesFoundState';
import { Pagination } from './Pagination';
import { CardSkeletons } from './Skeletons';
import { useHideOnScroll } from './useHideOnScroll';

/** Space (px) for the filter and sort buttons, which float over the top of the list. */
const TOP = 60;

/** One page of candidates, with the filter and sort buttons above it and the bar for bulk actions below. */
export const DatabaseListArea = observer(function DatabaseListArea() {
  const { isListLoading, listError, showBulkBar } = useDatabase();
  const { scrolling, topStyle, bottomStyle, show } = useHideOnScroll();
  // Shows the bars again for a new list, which starts at its top, and when the bar for bulk actions appears.
  useEffect(show, [show, isListLoading, showBulkBar]);
  return (
    <View style={styles.area}>
      <DatabaseFilterAndSortRow animationStyle={topStyle} />
      {isListLoading || listError ? (
        <ListPlaceholder />
      ) : (
        <PageScroll scrollEventThrottle={16} contentContainerStyle={styles.content} {...scrolling}>
          <DatabaseNotice />
          <FoundCandidates />
        </PageScroll>
      )}
      {showBulkBar && <DatabaseBulkOperationsSticky animationStyle={bottomStyle} />}
    </View>
  );
});

const ListPlaceholder = observer(function ListPlaceholder() {
  const store = useDatabase();
  return store.listError ? (
    <ErrorNoData
      type={store.listError}
      showRetry
      marginTop={100}
      onErrorRetryPress={() => void store.fetchCandidates()}
    />
  ) : (
    <CardSkeletons gap={TOP + 10} />
  );
});

const FoundCandidates = observer(function FoundCandidates() {
  const store = useDatabase();
  const hasCandidates = (store.candidatesData?.length ?? 0) > 0;
  return (
    <>
      {hasCandidates ? <CandidatesList /> : <DatabsePageNoCandidatesFoundState />}
      {store.totalResults ? (
        <Pagination
          currentPage={store.page_no}
          totalResults={store.totalResults}
          setCurrentPage={(page) => void store.setCurrentPage(page)}
        />
      ) : null}
    </>
  );
});

const styles = StyleSheet.create({
  // Hides the bars that have slid out. With "hidden", a browser would scroll to a focused button in them.
  area: { flex: 1, overflow: Platform.select({ web: 'clip' as 'hidden', default: 'hidden' }) },
  content: { flexGrow: 1, paddingTop: TOP },
});

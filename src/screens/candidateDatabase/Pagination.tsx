/*
 * Draws a row of page numbers between two arrows, computed anew from its props on each render. It
 * keeps no page itself: a press calls `setCurrentPage`, and the highlight moves once the parent
 * passes the new `currentPage` back.
 */
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { candidatesPerPage } from '@/stores/candidateDatabase/databasePageHelpers';
import { pageWindow } from '@/stores/candidateDatabase/pageWindow';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface PaginationProps {
  /** The first page is 1. */
  currentPage: number;
  /**
   * Counts candidates, not pages.
   */
  totalResults: number;
  setCurrentPage: (page: number) => void;
}

export function Pagination({ currentPage, totalResults, setCurrentPage }: PaginationProps) {
  // Rounded up, so a last page that is only partly filled counts as well. No results give 0 pages.
  const lastPage = Math.ceil(totalResults / candidatesPerPage);
  const pages = pageWindow(currentPage, lastPage);
  // Without page numbers the arrows are left out too.
  if (!pages.length) return null;

  // The target page is worked out even at an end, for example 0 on page 1. `disabled` is what
  // keeps it from reaching `setCurrentPage`.
  const step = (label: string, glyph: 'chevron-left' | 'chevron-right', page: number, isEnd: boolean) => (
    <Touchable
      label={label}
      disabled={isEnd}
      style={[styles.button, styles.step, isEnd && styles.end]}
      onPress={() => setCurrentPage(page)}
    >
      <MaterialCommunityIcons name={glyph} size={24} color={Colors.white} />
    </Touchable>
  );
  // The next arrow is tested with `>=`, so it is also disabled if the current page lies past the
  // last one, such as page 6 of 5.
  return (
    <View style={styles.row}>
      {step(AppStrings.previous_page, 'chevron-left', currentPage - 1, currentPage === 1)}
      {pages.map((page) => (
        <Touchable
          key={page}
          label={`${AppStrings.page} ${page}`}
          selected={page === currentPage}
          style={[styles.button, page === currentPage && styles.current]}
          onPress={() => setCurrentPage(page)}
        >
          <AppTextView style={page === currentPage && styles.currentNumber}>{page}</AppTextView>
        </Touchable>
      ))}
      {step(AppStrings.next_page, 'chevron-right', currentPage + 1, currentPage >= lastPage)}
    </View>
  );
}

/**
 * Order matters where styles are combined: `end` comes after `step` in the list, so its grey
 * replaces the step's colour.
 */
const styles = StyleSheet.create({
  // The space below is for the bar with bulk actions, which lies over the end of the list.
  row: { flexDirection: 'row', justifyContent: 'center', gap: 4, marginTop: 5, marginBottom: 180 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 38,
    height: 38,
    borderWidth: 1,
    borderColor: Colors.md_grey,
    borderRadius: 4,
    backgroundColor: Colors.white,
  },
  current: { borderColor: Colors.primaryNew },
  currentNumber: { fontWeight: '700', color: Colors.primaryNew },
  step: { borderWidth: 0, backgroundColor: Colors.primaryNew },
  end: { backgroundColor: Colors.md_grey },
});

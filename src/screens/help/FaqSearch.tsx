/*
 * Filters the help articles by title while the user types and opens the tapped one on a page of
 * its own. The articles come from the support store, which fills its list on the first visit; the
 * query and its matches are local state. Each change of the text runs search, which updates the
 * matches only for a long enough query, and Result marks the matching part of each title.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackParams } from '@/core/navigation/routeParams';
import { useStore } from '@/core/stores/useStore';
import { holds } from '@/core/utility/holds';
import type { HelpTreeNode } from '@/stores/help/helpContent';
import { HelpNSupportStore } from '@/stores/help/HelpNSupportStore';
import '@/stores/help/routeParams';
import { parseJobText } from '@/ui/richText/textPieces';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { Touchable } from '@/ui/widgets/Touchable';

/** Shorter queries would match nearly every article. */
const MIN_QUERY_LENGTH = 3;

/**
 * parseJobText cuts the title into pieces around the query. Each piece becomes a nested text, and
 * those of type HIGHLIGHT get the coloured background. The full title is the label of the row, so
 * it is not read out in fragments.
 */
const Result = ({ title, query, onPress }: { title: string; query: string; onPress: () => void }) => (
  <Touchable label={title} style={styles.result} onPress={onPress}>
    <AppTextView style={styles.title}>
      {parseJobText(title, query).map(({ type, value }, position) => (
        <AppTextView key={position} style={[styles.title, type === 'HIGHLIGHT' && styles.found]}>
          {value}
        </AppTextView>
      ))}
    </AppTextView>
  </Touchable>
);

/** Searches the titles of the help articles. */
const FaqSearch = observer(function FaqSearch() {
  // The route may be opened without parameters; userConfig is then undefined and is passed on like
  // that to the article.
  const { userConfig } = useRoute<RouteProp<StackParams, 'FaqSearch'>>().params ?? {};
  const store = useStore(HelpNSupportStore);
  const [query, setQuery] = useState('');
  /** Matches of the last query that was long enough. */
  const [results, setResults] = useState<HelpTreeNode[]>([]);

  useEffect(() => {
    // The list is built only while it is empty, so a later visit reuses what the store holds. The
    // call is not awaited, and the page can be used meanwhile.
    if (!store.searchData.length) void store.createSearchArray();
    AppAnalytics.logEvent(AnalyticsEvents.FAQ_SEARCH_LANDING);
  }, [store]);

  const search = (text: string) => {
    // The text is stored before the length check, otherwise the controlled input would refuse the
    // first two letters.
    setQuery(text);
    // Spaces at the end do not count: 'pa ' has length 2 and is ignored, 'pay' is searched. A
    // query that is too short leaves the former matches as they are.
    if (text.trimEnd().length < MIN_QUERY_LENGTH) return;
    setResults(store.searchData.filter(({ title }) => holds(title, text)));
  };
  const cancel = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_FAQ_CANCEL);
    navigation.pop();
  };
  // The whole article travels as route data, so the next page needs no lookup. Its title goes
  // along as headerTitle, beside the fixed title 'Learn More'.
  const open = (article: HelpTreeNode) => {
    const { title } = article;
    navigation.push(RouteNames.HelpNSupportLayout, {
      data: article,
      title: 'Learn More',
      headerTitle: title,
      userConfig,
    });
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_FAQ_SEARCH, { title });
    // An empty query brings back the hint, so that is what the user sees on returning from the
    // article.
    setQuery('');
  };

  // The hint depends on the raw text, so even a single space replaces it with the list. The
  // message about no matches waits for three characters, since shorter text has not been searched.
  // Titles serve as keys and therefore need to be unique among the results.
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <TextInput
          autoFocus
          accessibilityLabel="Search"
          placeholder="Search"
          placeholderTextColor={Colors.text}
          returnKeyType="done"
          value={query}
          style={styles.input}
          onChangeText={search}
        />
        <Touchable style={styles.cancel} onPress={cancel}>
          <AppTextView style={styles.cancelText}>Cancel</AppTextView>
        </Touchable>
      </View>
      {query === '' ? (
        <AppTextView style={styles.note}>Be short and Specific, so that we can help you better</AppTextView>
      ) : (
        <PageScroll>
          {results.map((article) => (
            <Result key={article.title} title={article.title} query={query.trimEnd()} onPress={() => open(article)} />
          ))}
          {!results.length && query.trimEnd().length >= MIN_QUERY_LENGTH && (
            <AppTextView accessibilityLiveRegion="polite" style={styles.note}>
              Nothing found. Please try another word.
            </AppTextView>
          )}
        </PageScroll>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.borderGrey,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 56,
    paddingHorizontal: 16,
    fontFamily: appFont,
    fontSize: 16,
    color: Colors.text_dark,
  },
  cancel: { justifyContent: 'center', minHeight: 56, paddingHorizontal: 16 },
  cancelText: { fontSize: 16, color: Colors.primary },
  note: { padding: 24, fontSize: 15, lineHeight: 22, textAlign: 'center' },
  result: {
    justifyContent: 'center',
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.borderGrey,
  },
  title: { fontSize: 16, lineHeight: 22, color: Colors.text_dark },
  found: { backgroundColor: Colors.yellow_two },
});

export default FaqSearch;

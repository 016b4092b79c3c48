/*
 * Shows the comments on one tip above a box for writing a new one. The screen asks
 * TipsCommentsStore to load them, then draws either the store's pages or its failure with a retry
 * for the same tip. The box stays below in both cases. Its draft and its posting state also live
 * in the store, so the list and the box share no state of their own.
 */
import { observer } from 'mobx-react-lite';
import { memo, useEffect } from 'react';
import { ActivityIndicator, Keyboard, type ListRenderItem, StyleSheet, TextInput, View } from 'react-native';
import type { TipComment } from '@/api/endpoints/support';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import { capitalizeFirstWord } from '@/core/utility/labels';
import { TipsCommentsStore } from '@/stores/help/tips/TipsCommentsStore';
import { tipsCommentsParams } from '@/stores/help/tips/TipsStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { FontAwesome } from '@/ui/icons/vectorIcons';
import { PagedFlatList } from '@/ui/lists/PagedFlatList';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ErrorNoData } from '@/ui/widgets/ErrorNoData';
import { Touchable } from '@/ui/widgets/Touchable';

/** Employers' comments on a tip. */
const TipsComments = observer(function TipsComments() {
  const { elementId = '' } = useRouteParams(tipsCommentsParams);
  const store = useStore(TipsCommentsStore);
  // Runs on mount and again if another tip's id arrives, which logs the visit and loads the
  // comments for that id.
  useEffect(() => {
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_TIPS_COMMENTS);
    // The promise is not awaited, because an effect can't be async; the outcome is read from
    // store.failure and store.pages.
    void store.getComments(elementId);
  }, [store, elementId]);

  return (
    <BaseViewNew storeObject={store} title={AppStrings.comments} isLogOutVisible={false}>
      <View style={styles.page}>
        <View style={styles.page}>
          {store.failure ? (
            <ErrorNoData type={store.failure} showRetry onErrorRetryPress={() => void store.getComments(elementId)} />
          ) : (
            <PagedFlatList
              list={store.pages}
              renderItem={renderComment}
              contentContainerStyle={styles.list}
              ListEmptyComponent={<AppTextView style={styles.empty}>Be the first one to comment</AppTextView>}
            />
          )}
        </View>
        <CommentBox store={store} />
      </View>
    </BaseViewNew>
  );
});

/**
 * Takes the comment's fields as separate props, so memo compares them one by one and skips the
 * redraw while they are the same. The badge shows the first letter in upper case: 'bakery' gives
 * B, and an empty or absent name gives A. The name beside it falls back to 'Anonymous' when the
 * capitalised name is empty.
 */
const Comment = memo(function Comment({ employer_name = '', comment_text, created_at }: TipComment) {
  return (
    <View style={styles.comment}>
      <View style={styles.badge}>
        <AppTextView style={styles.initial}>{(employer_name || 'A').charAt(0).toUpperCase()}</AppTextView>
      </View>
      <View style={styles.words}>
        <View style={styles.top}>
          <AppTextView style={styles.name}>{capitalizeFirstWord(employer_name) || 'Anonymous'}</AppTextView>
          <AppTextView style={styles.date}>
            {DateTimeUtility.convertDateToDateFormat(created_at, 'DD MMM YYYY')}
          </AppTextView>
        </View>
        <AppTextView style={styles.text}>{comment_text}</AppTextView>
      </View>
    </View>
  );
});

/**
 * Kept outside the component so that the list gets the same function on each render. An inline one
 * would be new each time.
 */
const renderComment: ListRenderItem<TipComment> = ({ item }) => <Comment {...item} />;

/**
 * An observer of its own, because it reads commentText and the screen doesn't. Typing can
 * therefore redraw the box without drawing the list again.
 */
const CommentBox = observer(function CommentBox({ store }: { store: TipsCommentsStore }) {
  // The keyboard closes just when postComment reports success. After a failure it stays open, so
  // the user can go on with the text and send it again. The draft is not cleared here.
  const post = async () => {
    if (await store.postComment()) Keyboard.dismiss();
  };
  return (
    <View style={styles.area}>
      <View style={[column, styles.bar]}>
        <TextInput
          multiline
          numberOfLines={1}
          accessibilityLabel="Comment here"
          placeholder="Comment here"
          placeholderTextColor="#D3D3D3"
          value={store.commentText}
          style={styles.input}
          onChangeText={(text) => (store.commentText = text)}
        />
        <Touchable
          label={AppStrings.send}
          busy={store.isPostingComment}
          style={styles.send}
          onPress={() => void post()}
        >
          {store.isPostingComment ? (
            <ActivityIndicator color={Colors.primary} />
          ) : (
            <FontAwesome name="paper-plane" size={20} color={Colors.primary} />
          )}
        </Touchable>
      </View>
    </View>
  );
});

/**
 * The style page is used twice: the outer view fills the screen, and the inner one takes the
 * height that the box leaves. In list, flexGrow stretches the content over that height, which lets
 * the auto margins of empty centre its text. The input starts at 56, the height of the send
 * button, and grows with its lines up to 120. Its minWidth of 0 lets it shrink beside the button.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flexGrow: 1 },
  empty: { margin: 'auto', fontSize: 16 },
  comment: {
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.borderGrey,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 25,
    height: 25,
    borderRadius: 13,
    backgroundColor: Colors.primary,
  },
  initial: { fontSize: 13, color: Colors.white },
  words: { flex: 1, gap: 4 },
  top: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 },
  name: { fontSize: 15, fontWeight: '700', color: Colors.text_dark },
  date: { fontSize: 12, lineHeight: 20 },
  text: { fontSize: 15, lineHeight: 21, color: Colors.text_dark },
  bar: { flexDirection: 'row', alignItems: 'center' },
  area: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.borderGrey,
    backgroundColor: Colors.white,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 56,
    maxHeight: 120,
    paddingHorizontal: 16,
    paddingVertical: 16,
    fontFamily: appFont,
    fontSize: 15,
    color: Colors.text_dark,
  },
  send: { alignItems: 'center', justifyContent: 'center', width: 56, height: 56 },
});

export default TipsComments;

/*
 * Shows one article as a heading and a text, followed by a chat offer and a question whether the
 * article helped. The chat offer appears for a userConfig with has_user_paid_currently set, and a
 * tap on it logs an event before control passes to the parent through onSupportClick. Either thumb
 * goes through the same function, which logs the vote and hides the question. That hidden state
 * lives in the component, so a newly mounted article asks again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import type { UserConfig } from '@/core/session/UserConfig';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ContactUs } from '@/ui/widgets/ContactUs';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { Touchable } from '@/ui/widgets/Touchable';

interface HelpNSupportDescProps {
  /**
   * Without it the chat block is left out, while the rating and the contacts still show.
   */
  userConfig?: UserConfig;
  /** Text of the article. */
  data?: string;
  /**
   * Serves as the heading and as the title in the logged events. If it is empty, a rating is
   * identified by the start of the text instead.
   */
  headerTitle?: string;
  /**
   * Starts the chat. The parent supplies it, so this component needs no access to the chat store.
   */
  onSupportClick: () => void;
}

/** A help article, with the options to rate it and to chat with the support desk. */
export function HelpNSupportDesc({ userConfig, data = '', headerTitle = '', onSupportClick }: HelpNSupportDescProps) {
  // Set by the first vote and not reset here, so the question stays away until the component
  // mounts anew.
  const [isAnswered, setIsAnswered] = useState(false);
  // Handles both thumbs; the event name passed in is what tells a good vote from a bad one.
  const answer = (event: string) => {
    setIsAnswered(true);
    showToast('Thank you for the feedback');
    // The description is sent just for an article without a heading. With headerTitle '' and the
    // data 'Refunds take 5 days' it is 'Refunds ta', the first 10 characters; with a heading it is
    // null.
    AppAnalytics.logEvent(event, { title: headerTitle, description: headerTitle ? null : data.slice(0, 10) });
  };
  // Logs before handing over, so the event is recorded even if the parent's handler throws.
  const chat = () => {
    AppAnalytics.logEvent(AnalyticsEvents.STILL_HAVING_ISSUE, { title: headerTitle });
    onSupportClick();
  };

  return (
    <PageScroll contentContainerStyle={styles.page}>
      <AppTextView accessibilityRole="header" style={styles.heading}>
        {headerTitle}
      </AppTextView>
      <AppTextView style={styles.text}>{data}</AppTextView>
      {userConfig?.has_user_paid_currently && (
        <View style={styles.block}>
          <AppTextView style={styles.question}>Still have an issue?</AppTextView>
          <Touchable label="Chat with us" style={styles.chat} onPress={chat}>
            <Ionicons name="chatbubbles-outline" size={24} color={Colors.primary} />
            <View style={styles.words}>
              <AppTextView style={styles.strong}>Chat with us</AppTextView>
              <AppTextView>Let us know about your query</AppTextView>
            </View>
            <Ionicons name="chevron-forward" size={20} color={Colors.text} />
          </Touchable>
        </View>
      )}
      {!isAnswered && (
        <View style={[styles.block, styles.feedback]}>
          <View style={styles.words}>
            <AppTextView style={styles.strong}>Was this article Helpful?</AppTextView>
            <AppTextView>We value your feedback</AppTextView>
          </View>
          <Touchable
            label={AppStrings.not_helpful}
            style={styles.thumb}
            onPress={() => answer(AnalyticsEvents.ARTICLE_NOT_HELPFUL)}
          >
            <Ionicons name="thumbs-down-outline" size={24} color={Colors.primary} />
          </Touchable>
          <Touchable
            label={AppStrings.helpful}
            style={styles.thumb}
            onPress={() => answer(AnalyticsEvents.ARTICLE_HELPFUL)}
          >
            <Ionicons name="thumbs-up-outline" size={24} color={Colors.primary} />
          </Touchable>
        </View>
      )}
      <ContactUs source="refund" />
    </PageScroll>
  );
}

/**
 * In the two row blocks, words takes the free width and pushes the icons to the right edge. The 44
 * by 44 thumb gives the 24 point icon a larger area to tap.
 */
const styles = StyleSheet.create({
  page: { paddingVertical: 16 },
  heading: { marginHorizontal: 16, fontSize: 22, lineHeight: 30, color: Colors.text_dark },
  text: { marginTop: 12, marginHorizontal: 16, fontSize: 16, lineHeight: 24, color: Colors.text_dark },
  block: { marginTop: 20, marginHorizontal: 16, padding: 12, borderRadius: 6, backgroundColor: Colors.lightBrandBlue },
  question: { fontSize: 16, color: Colors.text_dark },
  chat: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
  words: { flex: 1, gap: 2 },
  strong: { fontSize: 15, fontWeight: '700', color: Colors.text_dark },
  feedback: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  thumb: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});

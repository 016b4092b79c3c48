/*
 * Shows one of two fixed notices inside the common page frame, chosen by the fromChat parameter of
 * the route. The description in noticeParams serves twice: useRouteParams reads the parameters
 * with it, and the type of the route is derived from it, so the two cannot drift apart. The
 * support store is needed only by the frame.
 */
import { StyleSheet, View } from 'react-native';
import { flag } from '@/core/describe';
import { type ParamsOf, useRouteParams } from '@/core/navigation/useRouteParams';
import { useStore } from '@/core/stores/useStore';
import { openEmail } from '@/core/utility/outsideApps';
import { EMAIL_URL } from '@/stores/help/helpContent';
import { HelpNSupportStore } from '@/stores/help/HelpNSupportStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/** `fromChat`: the notice is about the chat, otherwise about posting jobs. */
const noticeParams = { fromChat: flag };

/**
 * Merges this route into the shared interface of route parameters, so the navigation types know it
 * without a central list. The undefined allows opening the page with no parameters.
 */
declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    ChatSubstitute: ParamsOf<typeof noticeParams> | undefined;
  }
}

/** Notice about services that are unavailable during a lockdown. Only links from the marketplace open it. */
export default function ChatSubstitute() {
  const { fromChat } = useRouteParams(noticeParams);
  const store = useStore(HelpNSupportStore);
  // The text of the mail link and the recipient passed to openEmail come from the same constant,
  // so what is shown is also what is used.
  return (
    <BaseViewNew storeObject={store} title="Important Message" isLogOutVisible={false}>
      <View style={styles.page}>
        {fromChat ? (
          <>
            <AppTextView accessibilityRole="header" style={styles.heading}>
              Our chat support is not available
            </AppTextView>
            <AppTextView style={styles.text}>
              During the lockdown we do not have enough people to answer chats and WhatsApp messages. Please write to{' '}
              <AppTextView accessibilityRole="link" style={styles.link} onPress={() => openEmail(EMAIL_URL)}>
                {EMAIL_URL}
              </AppTextView>
            </AppTextView>
          </>
        ) : (
          <AppTextView style={styles.text}>
            During the outbreak you cannot post new jobs. We are sorry for this. Please try again later.
          </AppTextView>
        )}
      </View>
    </BaseViewNew>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 12 },
  heading: { fontSize: 20, lineHeight: 28, color: Colors.text_dark },
  text: { fontSize: 16, lineHeight: 24, color: Colors.text_dark },
  link: { fontSize: 16, color: Colors.primary, textDecorationLine: 'underline' },
});

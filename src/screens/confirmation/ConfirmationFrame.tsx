/*
 * Surrounds a confirmation page's content with a fixed header, a scroll area, a skip button and a
 * loading view, and drives the store behind it. Once mounted, it logs the visit, gives the store
 * the job post id, starts the fetch and reports whether the screen is in front; on unmount it
 * tells the store to leave. The page passed in decides through its callback where the skip button
 * leads, while the back key goes to the home from either page.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { LoginModel } from '@/core/session/LoginModel';
import { useStore } from '@/core/stores/useStore';
import { onBackKey } from '@/platform/backKey';
import { useStableCallback } from '@/platform/useStableCallback';
import { type ConfirmDetailStore, confirmationParams } from '@/stores/confirmation/ConfirmDetailStore';
import { FormController } from '@/stores/jobForm/FormController';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { Colors } from '@/ui/theme/Colors';
import { useIsInFront } from '@/ui/useIsInFront';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { Touchable } from '@/ui/widgets/Touchable';
import { Waiting } from './Waiting';

/** Whether a new employer has just posted their first job. */
export const useShowSkip = (): boolean => useRouteParams(confirmationParams).showSkip ?? false;

interface ConfirmationFrameProps {
  store: ConfirmDetailStore;
  /** Doesn't scroll with the content. */
  header: ReactNode;
  /**
   * Runs after the skip events are logged. It has to navigate itself, as the frame doesn't for
   * this button.
   */
  onSkip: () => void;
  children: ReactNode;
}

/** Shared frame of both confirmation pages: loading view, back key and skip button. */
export function ConfirmationFrame({ store, header, onSkip, children }: ConfirmationFrameProps) {
  const showSkip = useShowSkip();
  const { job_post_id, formInputJson } = useStore(FormController);
  // The id from the route wins, and the form's id is used only if the route has none. With jobId 7
  // in the route and 1001 in the form, the page loads 7.
  const { jobId = job_post_id } = useRouteParams(confirmationParams);
  const navigator = useNavigation();
  const isInFront = useIsInFront();

  // The user id is read when the event is logged, while the phone number and the job id are those
  // of the current render.
  const reportWithJob = (event: string) => {
    const { userId } = LoginModel.data;
    AppAnalytics.logEvent(event, { user_id: userId, phone_no: formInputJson.phone_no, jobpost_id: jobId });
  };

  useOnMount(() => reportWithJob(showSkip ? AnalyticsEvents.NEW_USER_JP_INFO : AnalyticsEvents.EXISTING_USER_JP_INFO));
  // The id must be in the store before the fetch starts. If the store or the id changes, the
  // cleanup leaves the old job post before the new one is fetched.
  useEffect(() => {
    store.jobPostId = jobId;
    void store.fetchAllData();
    return () => store.leave();
  }, [store, jobId]);
  // Kept apart from the effect above, because there a change of isInFront would leave the store
  // and fetch everything again whenever another screen covers this one.
  useEffect(() => {
    store.isInFront = isInFront;
  }, [store, isInFront]);

  const goHome = useStableCallback(() => {
    // The screen that covers this one handles the back key.
    if (!navigator.isFocused()) return false;
    const { NEW_USER_CLICK_ON_CLOSE_JOBPOST_FLOW_SALARY, CLICK_ON_CLOSE_JOBPOST_FLOW_SALARY } = AnalyticsEvents;
    AppAnalytics.logEvent(showSkip ? NEW_USER_CLICK_ON_CLOSE_JOBPOST_FLOW_SALARY : CLICK_ON_CLOSE_JOBPOST_FLOW_SALARY);
    void navigation.navigateAndReset(RouteNames.HomeNew);
    // True marks the key press as handled, whereas the false above passes it on.
    return true;
  });
  // What onBackKey returns becomes the effect's cleanup. It runs on unmount, or earlier if goHome
  // changes.
  useEffect(() => onBackKey(goHome), [goHome]);

  // Both events are logged before onSkip, which may take the user off this page.
  const skip = () => {
    reportWithJob(AnalyticsEvents.CONFIRM_DETAILS_NEXT_CLICK);
    reportWithJob(AnalyticsEvents.NEW_SUGGESTION_UPDATE_SKIP);
    onSkip();
  };

  return (
    <BaseViewNew storeObject={store} showHeader={false} Loader={Waiting}>
      <View style={styles.page}>
        {header}
        <PageScroll style={styles.page} contentContainerStyle={styles.content}>
          {children}
        </PageScroll>
        <Touchable style={styles.skip} onPress={skip}>
          <AppTextView style={styles.skipText}>No thanks, Skip</AppTextView>
        </Touchable>
      </View>
    </BaseViewNew>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.bgGrey },
  content: { gap: 12, padding: 12 },
  skip: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    padding: 8,
    backgroundColor: Colors.primary,
  },
  skipText: { fontSize: 16, fontWeight: '500', textAlign: 'center', color: Colors.white },
});

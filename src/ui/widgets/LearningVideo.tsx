import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { WebPage } from '@/platform/WebPage';
import { Settings } from '@/settings';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from './AppTextView';
import { CloseButton } from './CloseButton';
import { embedVideo } from './embedVideo';
import { ModalWindow } from './ModalWindow';

interface LearningVideoProps {
  /** Opened over a job's candidates, not over the dashboard. */
  fromVC?: boolean;
  onCrossClick: () => void;
  /** The video has come to its end. */
  onEnd: () => void;
}

const candidatesVideo = {
  title: 'Hiring using database',
  titleSize: 18,
  page: embedVideo(Settings.DATABASE_VIDEO_ID, '100%', 300),
  shown: AnalyticsEvents.VC_VIDEO_SHOWN,
  ended: AnalyticsEvents.VC_VIDEO_ENDED,
};

const dashboardVideo = {
  title: 'Hiring with Zentrovia',
  titleSize: 20,
  page: embedVideo(Settings.DASHBOARD_VIDEO_ID, '100%', 300),
  shown: AnalyticsEvents.DASHBOARD_VIDEO_SHOWN,
  ended: AnalyticsEvents.DASHBOARD_VIDEO_ENDED,
};

const ENDED = 'videoEvent_0';

/** Explains how to hire. It is shown for as long as its opener draws it. */
export function LearningVideo({ fromVC = false, onCrossClick, onEnd }: LearningVideoProps) {
  const video = fromVC ? candidatesVideo : dashboardVideo;
  useOnMount(() => AppAnalytics.logEvent(video.shown));
  const listen = useCallback(
    (message: string) => {
      if (message !== ENDED) return;
      setTimeout(() => {
        AppAnalytics.logEvent(video.ended);
        onEnd();
      }, 200);
    },
    [video, onEnd],
  );

  return (
    <ModalWindow animationType="fade">
      <View style={[column, styles.window]}>
        <View style={styles.panel}>
          <AppTextView accessibilityRole="header" style={[styles.title, { fontSize: video.titleSize }]}>
            {video.title}
          </AppTextView>
          <CloseButton style={styles.cross} onPress={onCrossClick} />
          <View style={styles.video}>
            <WebPage html={video.page} title={video.title} onMessage={listen} />
          </View>
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  window: { paddingHorizontal: 10 },
  panel: { paddingVertical: 10, borderRadius: 5, backgroundColor: Colors.white },
  // Room for the cross on either side.
  title: { marginHorizontal: 40, textAlign: 'center' },
  // Above the video, which begins where the cross's room ends.
  cross: { position: 'absolute', zIndex: 1, top: 3, right: 0 },
  video: { height: 300, marginVertical: 5 },
});

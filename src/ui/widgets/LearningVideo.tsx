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
  /** Whether it opens on the page of a job's candidates. Otherwise the video for the dashboard is shown. */
  fromVC?: boolean;
  onCrossClick: () => void;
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

/** The player's message at the end of a video. */
const ENDED = 'videoEvent_0';

/** A window with a video that explains how to hire. The caller closes it by not rendering it. */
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
  // The margin is for the close button, and the same at both sides to keep the title centred.
  title: { marginHorizontal: 40, textAlign: 'center' },
  // The zIndex keeps its tap area above the video.
  cross: { position: 'absolute', zIndex: 1, top: 3, right: 0 },
  video: { height: 300, marginVertical: 5 },
});

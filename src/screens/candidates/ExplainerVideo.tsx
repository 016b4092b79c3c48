/*
 * Asks the store on mount whether the video is due and draws it while the store's flag is set.
 * Both the close button and the end of the video clear that flag, which also lets a waiting free
 * trial popup appear.
 */
import { observer } from 'mobx-react-lite';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useStore } from '@/core/stores/useStore';
import { MatchedCandidateStore } from '@/stores/candidates/tabStores';
import { useOnMount } from '@/ui/useOnMount';
import { LearningVideo } from '@/ui/widgets/LearningVideo';

/** The video that explains the candidate database. It opens by itself, but only once on each phone. */
export const ExplainerVideo = observer(function ExplainerVideo() {
  const store = useStore(MatchedCandidateStore);
  useOnMount(() => void store.checkForVideo());
  const hide = () => {
    store.showVideo = false;
  };
  return (
    store.showVideo && (
      <LearningVideo
        fromVC
        onCrossClick={() => {
          // Logged for the close button only, so a video that plays to its end doesn't count as
          // closed.
          AppAnalytics.logEvent(AnalyticsEvents.CLICK_VC_VIDEO_CLOSE);
          hide();
        }}
        onEnd={hide}
      />
    )
  );
});

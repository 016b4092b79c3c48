import { observer } from 'mobx-react-lite';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useStore } from '@/core/stores/useStore';
import { MatchedCandidateStore } from '@/stores/candidates/tabStores';
import { useOnMount } from '@/ui/useOnMount';
import { LearningVideo } from '@/ui/widgets/LearningVideo';

/** Explains the database when it is first opened on a phone. */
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
          AppAnalytics.logEvent(AnalyticsEvents.CLICK_VC_VIDEO_CLOSE);
          hide();
        }}
        onEnd={hide}
      />
    )
  );
});

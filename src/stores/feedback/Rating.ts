import { callAPIs } from '@/api/callAPIs';
import { type NpsData, postNpsFeedback, type ScoreReasons } from '@/api/endpoints/feedback';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { getStore } from '@/core/stores/useStore';
import { captureException } from '@/platform/crashReports';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import type { Face } from './faces';

interface ReasonChip {
  title: string;
  value?: string | number;
  isSelected: boolean;
}

interface RatingProps {
  npsData: NpsData;
  /** Opened by the employer to rate the app. The score isn't sent then. */
  fromProfile: boolean;
  /** Called with the chosen score, if any. */
  onRequestClose: (score?: number) => void;
}

/** A score given by tapping a face and, if the marketplace asks for them, the reasons for it. */
export class Rating {
  /** Question about the reasons for the chosen score; undefined if there is none. */
  reasons: ScoreReasons | undefined = undefined;
  chips: ReasonChip[] = [];
  score: number | undefined = undefined;
  readonly #props: RatingProps;

  constructor(props: RatingProps) {
    this.#props = props;
    observeFields(this);
  }

  choose({ key, score, event }: Face): void {
    const { npsData, fromProfile, onRequestClose } = this.#props;
    this.score = score;
    if (fromProfile) {
      onRequestClose(score);
      return AppAnalytics.logEvent(AnalyticsEvents.NEW_RATING_EMOJI_CLICK, { emoji: score });
    }
    AppAnalytics.logEvent(event);
    this.#send(npsData.config?.question, score);
    const allReasons = npsData.config?.options;
    const reasons = allReasons?.[score];
    if (reasons) {
      this.chips = (reasons.options ?? []).map(({ display, value }) => ({ title: display, value, isSelected: false }));
      this.reasons = reasons;
    } else {
      onRequestClose(score);
      const kind = allReasons ? 'Exception in NPS' : 'Exception in NPS 1';
      captureException(`${kind}${key}||${score}${JSON.stringify(allReasons)}||${npsData.nps}`);
    }
    if (allReasons) AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_NPS_OPTIONS);
  }

  submit(): void {
    for (const { isSelected, value = '' } of this.chips) if (isSelected) this.#send(this.reasons?.question, value);
    this.#props.onRequestClose(this.score);
    showToast('Thank you for the feedback');
  }

  #send(question = '', response: string | number): void {
    const { action_id } = this.#props.npsData;
    if (action_id === undefined) return;
    const source = getStore(HomeStore)._fromManual ? 'app_manual' : 'app_auto';
    void callAPIs(postNpsFeedback(action_id, { question, response, source }));
  }
}

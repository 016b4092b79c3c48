/*
 * Lists the five faces with their scores, analytics events and two sets of captions, as constants
 * whose literal values also give the `Face` type. The order matters to code that picks faces by
 * position.
 */
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';

/** The faces of the rating sheet, from the lowest score to the highest. */
export const faces = [
  {
    key: 'too_sad',
    score: 1,
    event: AnalyticsEvents.NPS_FEEDBACK_TOO_SAD,
    appRating: 'Very bad!',
    survey: 'Never!',
  },
  { key: 'sad', score: 2, event: AnalyticsEvents.NPS_FEEDBACK_SAD, appRating: 'Bad', survey: 'Low Chance' },
  { key: 'neutral', score: 3, event: AnalyticsEvents.NPS_FEEDBACK_NEUTRAL, appRating: 'Okay', survey: 'Maybe' },
  { key: 'happy', score: 4, event: AnalyticsEvents.NPS_FEEDBACK_HAPPY, appRating: 'Good', survey: 'High Chance' },
  {
    key: 'too_happy',
    score: 5,
    event: AnalyticsEvents.NPS_FEEDBACK_TOO_HAPPY,
    appRating: 'Love it!',
    survey: 'Definitely!',
  },
] as const;

/**
 * One of the listed faces; its `score` can only be 1 to 5.
 */
export type Face = (typeof faces)[number];

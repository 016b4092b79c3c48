import { AppAnalytics } from '@/core/events/AppAnalytics';

/** Reports a step of the sign-up to the campaigns as well. */
export function logAndTrack(name: string, attributes?: object): void {
  AppAnalytics.logEvent(name, attributes);
  AppAnalytics.trackSingularEvent(name, attributes);
}

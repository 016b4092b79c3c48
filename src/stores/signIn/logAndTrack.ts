import { AppAnalytics } from '@/core/events/AppAnalytics';

/** Logs an event of the sign-up, and also reports it to the install attribution. */
export function logAndTrack(name: string, attributes?: object): void {
  AppAnalytics.logEvent(name, attributes);
  AppAnalytics.trackSingularEvent(name, attributes);
}

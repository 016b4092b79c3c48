import { AppAnalytics } from '@/core/events/AppAnalytics';

/** Logs an event of the job form. Its name tells whether a new employer is signing up with this job post. */
export function reportJobPostAnalytics(isNewUser: boolean, event: string, attributes: object = {}): void {
  if (event) AppAnalytics.sendEventToMetabase(`${event}${isNewUser ? '_new_user' : '_existing_user'}`, attributes);
}

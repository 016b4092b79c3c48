import { AppAnalytics } from '@/core/events/AppAnalytics';

/** Reports a step's event under a name that tells whether the employer is signing up with this job post. */
export function reportJobPostAnalytics(isNewUser: boolean, event: string, attributes: object = {}): void {
  if (event) AppAnalytics.sendEventToMetabase(`${event}${isNewUser ? '_new_user' : '_existing_user'}`, attributes);
}

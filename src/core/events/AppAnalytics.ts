import { attribution } from '@/platform/attribution';
import { EventTransfer } from '@/platform/eventTransfer';
import { AppConstants } from '../AppConstants';
import { LoginModel } from '../session/LoginModel';
import { hideHash } from './hideHash';
import { type EventEnvelope, MetabaseEventModel } from './MetabaseEventModel';

/** Sends an event to the collector. The function is set in `src/api`, which `src/core` can't import. */
export const eventDelivery = { send: async (_envelope: EventEnvelope): Promise<void> => {} };

const standardAttributes = () => ({
  user_id: LoginModel.data.userId ?? '',
  session_id: AppConstants.SESSION_ID,
  GAID: AppConstants.GAID,
  APP_VERSION: `${AppConstants.APP_BUILD}_${AppConstants.APP_VERSION}`,
  CODEPUSH_LABEL: AppConstants.CODEPUSH_LABEL,
  brand: AppConstants.BRAND,
  device_name: AppConstants.DEVICE_NAME,
  android_version: AppConstants.ANDROID_VERSION,
});

/** Copies the attributes without sign-in hashes. If they can't be written as JSON, the event is sent without them. */
function copyOf(attributes: unknown): object {
  try {
    const copy: unknown = JSON.parse(JSON.stringify(attributes), hideHash);
    return copy && typeof copy === 'object' && !Array.isArray(copy) ? copy : {};
  } catch {
    return {};
  }
}

async function deliver(name: string | undefined, attributes: unknown): Promise<void> {
  const envelope = {
    ...MetabaseEventModel.response,
    identifier: AppConstants.FA_IDENTIFIER,
    event_name: name ?? null,
    timestamp: Date.now(),
    attributes: { ...copyOf(attributes), ...standardAttributes() },
    session_id: AppConstants.SESSION_ID,
  };
  MetabaseEventModel.response = envelope;
  if (name) await eventDelivery.send(envelope);
}

/** Runs a step after the current work of the caller, so that events don't delay it. */
const later = (step: () => Promise<void>): Promise<void> =>
  new Promise((resolve) => setTimeout(() => resolve(step()), 0));

/**
 * Logs what the employer sees and does. There are no retries: an event that can't be delivered is lost. The attributes
 * are read only after the caller's current work, so changes made until then are sent, too.
 */
export class AppAnalytics {
  static logEvent(name: string | undefined, attributes: object = {}): void {
    void AppAnalytics.logAndWait(name, attributes);
  }

  /** Like `logEvent`, but resolves when the event has been sent or lost. Await it where the app may end afterwards. */
  static logAndWait(name: string | undefined, attributes: object = {}): Promise<void> {
    return later(() => later(() => deliver(name, attributes)));
  }

  static sendEventToMetabase(name: string | undefined, attributes: object = {}): void {
    void later(() => deliver(name, attributes));
  }

  /** Sends an event to the attribution service, which measures the success of campaigns. */
  static trackSingularEvent(name: string, attributes: object = {}): void {
    attribution.trackEvent(name, attributes);
  }

  static logEventsToFirebase(name: string, attributes: object = {}): void {
    EventTransfer.sendEventToFirebase(name.replace(' ', '_'), attributes);
  }
}

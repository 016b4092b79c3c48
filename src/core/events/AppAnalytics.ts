import { attribution } from '@/platform/attribution';
import { EventTransfer } from '@/platform/eventTransfer';
import { AppConstants } from '../AppConstants';
import { LoginModel } from '../session/LoginModel';
import { hideHash } from './hideHash';
import { type EventEnvelope, MetabaseEventModel } from './MetabaseEventModel';

/** How events reach the collector. Requests are made a floor above, which registers here. */
export const eventDelivery = { send: async (_envelope: EventEnvelope): Promise<void> => {} };

/** What every event tells about its sender. */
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

/** What can't be written as JSON is no reason to lose the event, still less to end the app. */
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

/** The caller's own work goes on first. */
const later = (step: () => Promise<void>): Promise<void> =>
  new Promise((resolve) => setTimeout(() => resolve(step()), 0));

/**
 * Reports what the employer sees and does. Nobody waits for a delivery, and a lost event stays lost.
 * The attributes are read when the event goes out, not when it is reported.
 */
export class AppAnalytics {
  static logEvent(name: string | undefined, attributes: object = {}): void {
    void AppAnalytics.logAndWait(name, attributes);
  }

  /** Like `logEvent`, for what may be the last thing that the app does: done when the event is out, or lost. */
  static logAndWait(name: string | undefined, attributes: object = {}): Promise<void> {
    return later(() => later(() => deliver(name, attributes)));
  }

  static sendEventToMetabase(name: string | undefined, attributes: object = {}): void {
    void later(() => deliver(name, attributes));
  }

  /** For the campaigns: the few events that tell which one brought an employer. */
  static trackSingularEvent(name: string, attributes: object = {}): void {
    attribution.trackEvent(name, attributes);
  }

  static logEventsToFirebase(name: string, attributes: object = {}): void {
    EventTransfer.sendEventToFirebase(name.replace(' ', '_'), attributes);
  }
}

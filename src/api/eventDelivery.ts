import { eventDelivery } from '@/core/events/AppAnalytics';
import type { EventEnvelope } from '@/core/events/MetabaseEventModel';
import { request } from './serviceClients';

export const sendDataToMetabase = (envelope: EventEnvelope) =>
  request('METABASE_LAMBDA_URL', 'POST', 'log_event/', envelope, []);

// Whoever reports an event knows nothing of requests.
eventDelivery.send = (envelope) => {
  sendDataToMetabase(envelope).catch(() => {});
};

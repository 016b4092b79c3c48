import { statusOnly } from '@/core/describe';
import { eventDelivery } from '@/core/events/AppAnalytics';
import type { EventEnvelope } from '@/core/events/MetabaseEventModel';
import { postAside, read } from './endpoint';

export const sendDataToMetabase = (envelope: EventEnvelope) =>
  read(statusOnly, postAside('METABASE_LAMBDA_URL', 'log_event/', envelope));

// Whoever reports an event knows nothing of requests.
eventDelivery.send = async (envelope) => {
  await sendDataToMetabase(envelope).catch(() => {});
};

import { statusOnly } from '@/core/describe';
import { eventDelivery } from '@/core/events/AppAnalytics';
import type { EventEnvelope } from '@/core/events/MetabaseEventModel';
import { postAside, read } from './endpoint';

export const sendDataToMetabase = (envelope: EventEnvelope) =>
  read(statusOnly, postAside('METABASE_LAMBDA_URL', 'log_event/', envelope));

// `core` can't import from `api`, so its events get their way to the service here.
eventDelivery.send = async (envelope) => {
  await sendDataToMetabase(envelope).catch(() => {});
};

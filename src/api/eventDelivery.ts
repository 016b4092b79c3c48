import { statusOnly } from '@/core/describe';
import { eventDelivery } from '@/core/events/AppAnalytics';
import type { EventEnvelope } from '@/core/events/MetabaseEventModel';
import { postAside, read } from './endpoint';

export const sendDataToMetabase = (envelope: EventEnvelope) =>
  read(statusOnly, postAside('METABASE_LAMBDA_URL', 'log_event/', envelope));

// Lets the events of `src/core`, which can't import from `src/api`, reach their service.
eventDelivery.send = async (envelope) => {
  await sendDataToMetabase(envelope).catch(() => {});
};

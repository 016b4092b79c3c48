/** One event on its way to the collector. */
export interface EventEnvelope {
  app_name: string;
  identifier: string | number | null;
  event_name: string | null;
  timestamp: number | null;
  attributes: Record<string, unknown>;
  session_id?: string;
}

let last: EventEnvelope = {
  app_name: 'in.zentrovia.quenvar',
  identifier: null,
  event_name: null,
  timestamp: null,
  attributes: {},
};

/** Keeps the newest envelope. It may still be on its way, so whoever reads it gets a copy. */
export const MetabaseEventModel = {
  get response(): EventEnvelope {
    return { ...last, attributes: { ...last.attributes } };
  },
  set response(envelope: EventEnvelope) {
    last = envelope;
  },
};

/** An event in the format of the collector. */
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

/** Holds the latest event. Reading it gives a copy, since the event itself may still have to be sent. */
export const MetabaseEventModel = {
  get response(): EventEnvelope {
    return { ...last, attributes: { ...last.attributes } };
  },
  set response(envelope: EventEnvelope) {
    last = envelope;
  },
};

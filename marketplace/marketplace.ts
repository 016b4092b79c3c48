import type { HttpBindings } from '@hono/node-server';
import type { Hono } from 'hono';
import type { Failures } from './local/failures';
import type { Phone } from './local/phone';
import type { State } from './records/state';

/** A recorded request. A JSON body is parsed, any other body is kept as text. */
export interface ReceivedRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
}

export interface Marketplace {
  app: Hono<{ Bindings: HttpBindings }>;
  state: State;
  /** The app's latest requests, oldest first. */
  requests: ReceivedRequest[];
  failures: Failures;
  phone: Phone;
  /** Restores the initial records, and clears the recorded requests and simulated failures. */
  reset(): void;
}

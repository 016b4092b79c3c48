import type { HttpBindings } from '@hono/node-server';
import type { Hono } from 'hono';
import type { Failures } from './local/failures';
import type { Phone } from './local/phone';
import type { State } from './records/state';

/** A request as it arrived; the body is the JSON value, else the text. */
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
  /** The latest requests of the app, oldest first. */
  requests: ReceivedRequest[];
  failures: Failures;
  phone: Phone;
  /** Back to the first records, without failures and remembered requests. */
  reset(): void;
}

import type { Socket } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { MiddlewareHandler } from 'hono';

/** How a matching request fails. If only `delay` is set, the request is processed, and only its response is late. */
export interface Failure {
  /** HTTP method of the requests that fail. All, if it is missing. */
  method?: string;
  status?: number;
  /** Response body. Text is sent unchanged, as HTML, and anything else as JSON. */
  body?: unknown;
  /** Time (ms) until the response is sent. */
  delay?: number;
  /** Closes the connection without processing the request. */
  drop?: boolean;
  /** Processes the request, but loses its response. */
  lost?: boolean;
}

const withoutSlash = (path: string) => path.replace(/\/+$/, '');

const escaped = (text: string) => text.replace(/[.+?^${}()|[\]\\]/g, '\\$&');

const matches = (pattern: string, path: string) =>
  new RegExp(`^${pattern.split('*').map(escaped).join('.*')}$`).test(path);

/** Response that breaks off after the headers. If it broke off before them, browsers would retry the request. */
const brokenResponse = (socket: Socket) =>
  new Response(new ReadableStream({ pull: () => socket.destroySoon() }, { highWaterMark: 0 }), {
    headers: { 'Transfer-Encoding': 'chunked' },
  });

/** Simulated failures by request path, in which "*" matches any text. The newest one that matches applies. */
export function createFailures() {
  const failures = new Map<string, Failure>();
  const failureOf = (path: string, requestMethod: string) =>
    [...failures]
      .reverse()
      .find(
        ([pattern, { method = requestMethod }]) => method === requestMethod && matches(pattern, withoutSlash(path)),
      )?.[1];

  const middleware: MiddlewareHandler<{ Bindings: HttpBindings }> = async (c, next) => {
    const failure = failureOf(c.req.path, c.req.method);
    if (!failure) return next();
    const { status, body, delay, drop, lost } = failure;
    const isAnswered = !drop && status === undefined && body === undefined;
    if (isAnswered || lost) await next();
    if (delay) await sleep(delay, undefined, { ref: false });
    if (isAnswered && !lost) return undefined;
    const { socket } = c.env.incoming;
    if (lost) {
      c.res = brokenResponse(socket);
      return undefined;
    }
    if (drop) {
      socket.destroy();
      return RESPONSE_ALREADY_SENT;
    }
    const text = typeof body === 'string' ? body : JSON.stringify(body ?? '');
    return new Response(body === undefined ? '' : text, {
      status: status ?? 200,
      // Many servers label plain text as HTML, too.
      headers: { 'Content-Type': typeof body === 'string' ? 'text/html' : 'application/json' },
    });
  };

  return {
    middleware,
    fail(path: string, failure: Failure = { status: 500 }): void {
      failures.delete(withoutSlash(path));
      failures.set(withoutSlash(path), failure);
    },
    /** Ends the failure of a path, or all failures. */
    recover(path?: string): void {
      if (path === undefined) failures.clear();
      else failures.delete(withoutSlash(path));
    },
  };
}

export type Failures = ReturnType<typeof createFailures>;

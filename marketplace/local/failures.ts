import type { Socket } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { MiddlewareHandler } from 'hono';

/** What goes wrong with a request. With a delay alone the request does its work, and only its answer is late. */
export interface Failure {
  /** Only requests of this method fail. */
  method?: string;
  status?: number;
  /** A text goes out as it is (a broken body), anything else as JSON. */
  body?: unknown;
  /** Milliseconds before the answer. */
  delay?: number;
  /** Ends the connection without an answer. */
  drop?: boolean;
  /** The request does its work, and its answer gets lost. */
  lost?: boolean;
}

const withoutSlash = (path: string) => path.replace(/\/+$/, '');

const escaped = (text: string) => text.replace(/[.+?^${}()|[\]\\]/g, '\\$&');

const matches = (pattern: string, path: string) =>
  new RegExp(`^${pattern.split('*').map(escaped).join('.*')}$`).test(path);

/** An answer that ends after its head. Without one, a browser would send the request again by itself. */
const breakingOff = (socket: Socket) =>
  new Response(new ReadableStream({ pull: () => socket.destroySoon() }, { highWaterMark: 0 }), {
    headers: { 'Transfer-Encoding': 'chunked' },
  });

/** The switch that makes requests fail, by path; "*" in a path stands for any text. */
export function createFailures() {
  const failures = new Map<string, Failure>();
  const failureOf = (path: string, asked: string) =>
    [...failures]
      .reverse()
      .find(([pattern, { method = asked }]) => method === asked && matches(pattern, withoutSlash(path)))?.[1];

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
      c.res = breakingOff(socket);
      return undefined;
    }
    if (drop) {
      socket.destroy();
      return RESPONSE_ALREADY_SENT;
    }
    const text = typeof body === 'string' ? body : JSON.stringify(body ?? '');
    return new Response(body === undefined ? '' : text, {
      status: status ?? 200,
      // Many servers call every bare text a page.
      headers: { 'Content-Type': typeof body === 'string' ? 'text/html' : 'application/json' },
    });
  };

  return {
    middleware,
    fail(path: string, failure: Failure = { status: 500 }): void {
      failures.delete(withoutSlash(path));
      failures.set(withoutSlash(path), failure);
    },
    /** Without a path, every failure ends. */
    recover(path?: string): void {
      if (path === undefined) failures.clear();
      else failures.delete(withoutSlash(path));
    },
  };
}

export type Failures = ReturnType<typeof createFailures>;

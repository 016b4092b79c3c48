import type { Context } from 'hono';
import { streamSSE } from 'hono/streaming';

/** What a phone would receive by itself. */
export type PhoneMessage =
  | { type: 'sms'; otp: string }
  | { type: 'push'; message: { data: Record<string, string>; sentTime?: number } }
  | { type: 'link'; kind: 'dynamic' | 'attribution' | 'scheme'; url: string; isDeferred?: boolean }
  | { type: 'event'; name: string; payload: unknown };

/**
 * Every open page of the app listens here for the messages that only a phone gets. A link opens the app: while
 * no page is there it waits for the next one, and a deferred link waits in any case.
 */
export function createPhone() {
  const listeners = new Set<(message: PhoneMessage) => unknown>();
  let opening: PhoneMessage | undefined;
  return {
    /** Returns how many pages heard the message. */
    send(message: PhoneMessage): number {
      if (message.type === 'link' && (message.isDeferred || !listeners.size)) {
        opening = message;
        return 0;
      }
      if (message.type === 'push') message.message.sentTime ??= Date.now();
      listeners.forEach((listener) => listener(message));
      return listeners.size;
    },
    listen: (c: Context) =>
      streamSSE(c, async (stream) => {
        const listener = (message: PhoneMessage) => stream.writeSSE({ data: JSON.stringify(message) });
        listeners.add(listener);
        if (opening) void listener(opening);
        opening = undefined;
        await new Promise<void>((resolve) => stream.onAbort(resolve));
        listeners.delete(listener);
      }),
  };
}

export type Phone = ReturnType<typeof createPhone>;

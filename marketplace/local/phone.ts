import type { Context } from 'hono';
import { streamSSE } from 'hono/streaming';

/** Something that reaches the app from outside: an SMS, a push message, a tapped link or an event of the phone. */
export type PhoneMessage =
  | { type: 'sms'; otp: string }
  | { type: 'push'; message: { data: Record<string, string>; sentTime?: number } }
  | { type: 'link'; kind: 'dynamic' | 'attribution' | 'scheme'; url: string; isDeferred?: boolean }
  | { type: 'event'; name: string; payload: unknown };

/**
 * Sends phone messages to every open page of the app, as server-sent events. A link is kept for the next page if no
 * page is open, or if the link is deferred: tapped before the app was installed.
 */
export function createPhone() {
  const listeners = new Set<(message: PhoneMessage) => unknown>();
  let pendingLink: PhoneMessage | undefined;
  return {
    /** Returns the number of pages that received the message. */
    send(message: PhoneMessage): number {
      if (message.type === 'link' && (message.isDeferred || !listeners.size)) {
        pendingLink = message;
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
        if (pendingLink) void listener(pendingLink);
        pendingLink = undefined;
        await new Promise<void>((resolve) => stream.onAbort(resolve));
        listeners.delete(listener);
      }),
  };
}

export type Phone = ReturnType<typeof createPhone>;

import { createEmitter } from './emitter';

/** A push message as the messaging service delivers it; every value of `data` is text. */
export interface PushMessage {
  data: Record<string, string>;
  sentTime: number;
}

export interface PhoneEvents {
  sms: { otp: string };
  push: { message: PushMessage };
  link: { kind: 'dynamic' | 'attribution' | 'scheme'; url: string; isDeferred?: boolean };
  event: { name: string; payload: unknown };
}

type PhoneMessage = { [Type in keyof PhoneEvents]: { type: Type } & PhoneEvents[Type] }[keyof PhoneEvents];

const emitter = createEmitter<PhoneEvents>();

/**
 * A browser gets no SMS, no push message and no link. The local marketplace sends them instead, to
 * every open page of the app.
 */
export const localPhone = {
  on: emitter.addListener,
  connect(marketplaceUrl: string): void {
    if (typeof EventSource === 'undefined') return;
    const stream = new EventSource(`${marketplaceUrl}/local/phone`);
    stream.onmessage = ({ data }: MessageEvent<string>) => {
      const { type, ...payload } = JSON.parse(data) as PhoneMessage;
      emitter.emit(type, payload);
    };
  },
};

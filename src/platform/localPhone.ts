import { createEmitter } from './emitter';
import type { LocalPhone, PhoneEvents } from './interfaces';

type PhoneMessage = { [Type in keyof PhoneEvents]: { type: Type } & PhoneEvents[Type] }[keyof PhoneEvents];

const emitter = createEmitter<PhoneEvents>();

/**
 * A browser gets no SMS, no push message and no link. The local marketplace sends them instead, to
 * every open page of the app.
 */
export const localPhone: LocalPhone = {
  on: emitter.addListener,
  connect(marketplaceUrl) {
    if (typeof EventSource === 'undefined') return;
    const stream = new EventSource(`${marketplaceUrl}/local/phone`);
    stream.onmessage = ({ data }: MessageEvent<string>) => {
      const { type, ...payload } = JSON.parse(data) as PhoneMessage;
      emitter.emit(type, payload);
    };
  },
};

import { takeConnection } from './connections';
import { createEmitter } from './emitter';
import type { LocalPhone, PhoneEvents } from './interfaces';

type PhoneMessage = { [Type in keyof PhoneEvents]: { type: Type } & PhoneEvents[Type] }[keyof PhoneEvents];

const emitter = createEmitter<PhoneEvents>();

/** SMS, push messages and links for a browser, which gets none: the local marketplace sends them to every open page. */
export const localPhone: LocalPhone = {
  on: emitter.addListener,
  connect(marketplaceUrl) {
    if (typeof EventSource === 'undefined') return;
    const address = `${marketplaceUrl}/local/phone`;
    takeConnection(address);
    const stream = new EventSource(address);
    stream.onmessage = ({ data }: MessageEvent<string>) => {
      const { type, ...payload } = JSON.parse(data) as PhoneMessage;
      emitter.emit(type, payload);
    };
  },
};

import { takeConnection } from './connections';
import { createEmitter } from './emitter';
import type { LocalPhone, PhoneEvents } from './interfaces';
import { isOfSameSite } from './sameSite';

type PhoneMessage = { [Type in keyof PhoneEvents]: { type: Type } & PhoneEvents[Type] }[keyof PhoneEvents];

const emitter = createEmitter<PhoneEvents>();

/** SMS, push messages and links for a browser, which gets none: the local marketplace sends them to every open page. */
export const localPhone: LocalPhone = {
  on: emitter.addListener,
  connect(marketplaceUrl) {
    if (typeof EventSource === 'undefined') return;
    const address = `${marketplaceUrl}/local/phone`;
    takeConnection(address);
    const receive = ({ type, ...payload }: PhoneMessage) => emitter.emit(type, payload);
    const stream = new EventSource(address);
    stream.onmessage = ({ data }: MessageEvent<string>) => receive(JSON.parse(data) as PhoneMessage);
    // A payment page sends its link back to the app only to the page around its frame, since no other page has paid.
    window.addEventListener('message', ({ origin, data }: MessageEvent<PhoneMessage | string | null>) => {
      if (isOfSameSite(origin, marketplaceUrl) && typeof data === 'object' && data?.type === 'link') receive(data);
    });
  },
};

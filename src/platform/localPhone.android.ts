import type { LocalPhone } from './interfaces';

/** Not needed on a phone, which gets real SMS, push messages and links. */
export const localPhone: LocalPhone = {
  on: () => () => {},
  connect: () => {},
};

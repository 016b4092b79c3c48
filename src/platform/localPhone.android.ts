import type { LocalPhone } from './interfaces';

/** A phone has its own SMS, push messages and links. */
export const localPhone: LocalPhone = {
  on: () => () => {},
  connect: () => {},
};

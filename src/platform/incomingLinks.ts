import type { LinkHandlers } from './interfaces';
import { localPhone } from './localPhone';

let handlers: LinkHandlers | undefined;
/** Came before anybody listened: it has started the app. */
let opening: { kind: keyof LinkHandlers; url: string } | undefined;

localPhone.on('link', ({ kind, url }) => {
  if (kind === 'attribution') return;
  if (handlers) handlers[kind](url);
  else opening = { kind, url };
});

export const incomingLinks = {
  haveOpenedApp: async (): Promise<boolean> => opening !== undefined,

  /**
   * Begins with the link that has started the app, if there is one; `onBegun` hears when that has been handed over,
   * or that there is none. The result ends it.
   */
  listen(given: LinkHandlers, onBegun: () => void): () => void {
    handlers = given;
    if (opening) given[opening.kind](opening.url);
    opening = undefined;
    onBegun();
    return () => {
      handlers = undefined;
    };
  },
};

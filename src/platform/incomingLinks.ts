import type { LinkHandlers } from './interfaces';
import { localPhone } from './localPhone';

let handlers: LinkHandlers | undefined;
/** The link that has started the app. It comes before anybody listens. */
let opening: { kind: keyof LinkHandlers; url: string } | undefined;

localPhone.on('link', ({ kind, url }) => {
  if (kind === 'attribution') return;
  if (handlers) handlers[kind](url);
  else opening = { kind, url };
});

export const incomingLinks = {
  haveOpenedApp: async (): Promise<boolean> => opening !== undefined,

  /**
   * Passes each link to its handler, first the one that has started the app, if there is one. Then `onBegun` is called.
   * Returns the function that ends the listening.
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

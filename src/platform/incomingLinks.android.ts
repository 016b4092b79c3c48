/*
 * Passes the links that open the app to the handler for their kind.
 */
import { Linking } from 'react-native';
import type { LinkHandlers } from './interfaces';

export const incomingLinks = {
  haveOpenedApp: (): Promise<boolean> => Linking.getInitialURL().then(Boolean, () => false),

  listen(handlers: LinkHandlers, onBegun: () => void): () => void {
    const hand = (url: string | null) => {
      if (url) handlers[/^https?:/i.test(url) ? 'dynamic' : 'scheme'](url);
    };
    const subscription = Linking.addEventListener('url', ({ url }) => hand(url));
    // A failed lookup counts as no link, so `onBegun` still follows.
    void Linking.getInitialURL()
      .then(hand, () => {})
      .then(onBegun);
    return () => subscription.remove();
  },
};

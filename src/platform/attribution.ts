import { localPhone } from './localPhone';

/** A link that the attribution service opened the app with; a deferred one was tapped before the install. */
export interface AttributionLink {
  deeplink: string;
  passthrough?: string;
  isDeferred: boolean;
}

export interface AttributionSettings {
  apiKey: string;
  secret: string;
  onLink(link: AttributionLink): void;
}

/**
 * Stand-in for the client of the install-attribution service, which tells which campaign brought an employer. The real
 * client needs native code and an account. This one gets its links from the local marketplace and reports nothing.
 */
export const attribution = {
  start({ onLink }: AttributionSettings): void {
    localPhone.on('link', ({ kind, url, isDeferred = false }) => {
      if (kind === 'attribution') onLink({ deeplink: url, isDeferred });
    });
  },
  trackEvent: (_name: string, _attributes: object): void => {},
  setUninstallToken: (_token: string | null): void => {},
};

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
 * Tells which campaign brought an employer. The service's own client needs native code and an
 * account: without it the local marketplace sends the links, and nothing is reported.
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

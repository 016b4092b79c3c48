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
 * account; here the local marketplace sends the links, and what would be reported is kept.
 */
let reported: { name: string; attributes: object }[] = [];

export const attribution = {
  start({ onLink }: AttributionSettings): void {
    localPhone.on('link', ({ kind, url, isDeferred = false }) => {
      if (kind === 'attribution') onLink({ deeplink: url, isDeferred });
    });
  },
  trackEvent(name: string, attributes: object = {}): void {
    reported = [...reported.slice(-99), { name, attributes }];
  },
  setUninstallToken: (_token: string | null): void => {},
  /** The last events that were reported. */
  get reported() {
    return reported;
  },
};

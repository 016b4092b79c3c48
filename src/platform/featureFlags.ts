import type { IFlagsmith } from 'flagsmith/types';
import type { HttpRequest } from './interfaces';
import { sendHttp } from './sendHttp';

export interface FlagIdentity {
  api: string;
  environment: string;
  headers: Record<string, string>;
  id: string;
  traits?: Record<string, string | boolean>;
}

/** An answer that takes longer counts as none: a sign-in waits for it, and every link for the sign-in. */
const TIMEOUT = 3000;

async function fetchInTime(address: string, options: Omit<HttpRequest, 'address'>) {
  const { status, text } = await sendHttp({ ...options, address, timeout: TIMEOUT });
  return { status, text: async () => text };
}

/**
 * The client keeps only its usage counts on the phone, which it is not asked to send. As long as it
 * hasn't read them, it doesn't look after them every ten seconds.
 */
const noCounts = { getItem: () => new Promise<never>(() => {}), setItem: async () => {} };

let client: IFlagsmith | undefined;
let isStarted = false;

/** The client of the feature-flag service. It can be asked at any time and knows no flag before its start. */
export const featureFlags = {
  get isStarted(): boolean {
    return isStarted;
  },

  /** Takes on an identity and fetches its flags; those of the former identity are gone at once. */
  async start({ api, environment, headers, id, traits = {} }: FlagIdentity): Promise<void> {
    try {
      client ??= (await import('flagsmith/isomorphic')).createFlagsmithInstance();
      await client.init({
        api,
        environmentID: environment,
        headers,
        identity: id,
        traits,
        AsyncStorage: noCounts,
        fetch: fetchInTime,
      });
    } finally {
      isStarted = true;
    }
  },

  /** Fetches the flags again. */
  identify: async (id: string): Promise<void> => client?.identify(id),
  setTrait: async (name: string, value: string | boolean): Promise<void> => client?.setTrait(name, value),
  getTrait: (name: string): unknown => client?.getTrait(name),
  hasFeature: (name: string): boolean => client?.hasFeature(name) ?? false,
  /** The text that a flag carries. */
  getValue: (name: string): unknown => client?.getValue(name),
};

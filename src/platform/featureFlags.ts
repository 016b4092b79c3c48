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

/** Time limit (ms) for an answer. It is long because flags that fail to load count as off until the next start. */
const TIMEOUT = 10_000;

async function fetchInTime(address: string, options: Omit<HttpRequest, 'address'>) {
  const { status, text } = await sendHttp({ ...options, address, timeout: TIMEOUT });
  return { status, text: async () => text };
}

/**
 * Storage for the client's usage statistics, which the app doesn't use. Reading never resolves, which keeps the client
 * from processing them every ten seconds.
 */
const noCounts = { getItem: () => new Promise<never>(() => {}), setItem: async () => {} };

let client: IFlagsmith | undefined;
let isStarted = false;

/** The client of the feature-flag service. Before its start no flag is set. */
export const featureFlags = {
  get isStarted(): boolean {
    return isStarted;
  },

  /** Switches to an identity and fetches its flags. Those of the former identity are dropped at once. */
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

  /** Whether there are flags for this id. There are none while they are being fetched, or if that has failed. */
  haveLoadedFor: (id: string): boolean =>
    client?.getContext().identity?.identifier === id && Object.keys(client.getAllFlags()).length > 0,
  /** Fetches the flags again. */
  identify: async (id: string): Promise<void> => client?.identify(id),
  setTrait: async (name: string, value: string | boolean): Promise<void> => client?.setTrait(name, value),
  getTrait: (name: string): unknown => client?.getTrait(name),
  hasFeature: (name: string): boolean => client?.hasFeature(name) ?? false,
  /** The text that is stored with a flag. */
  getValue: (name: string): unknown => client?.getValue(name),
};

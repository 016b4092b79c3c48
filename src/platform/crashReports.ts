import type * as Sentry from '@sentry/react-native';
import { onUncaught } from './uncaught';
import { withTimeLimit } from './withTimeLimit';

type Client = typeof Sentry;

/** The reporting client, once it has started. Its code is large, so it is loaded after the first screen. */
let client: Client | undefined;
let navigation: ReturnType<Client['reactNavigationIntegration']> | undefined;
let container: unknown;
let userId: string | undefined;

/** Reports from before the client's start, oldest first. */
const pending: ((client: Client) => void)[] = [];
const MAX_PENDING = 100;

function report(tell: (client: Client) => void): void {
  if (client) tell(client);
  else if (pending.length < MAX_PENDING) pending.push(tell);
}

/** Reports an error, or a text that describes one. The report bears the time of this call, even if it is sent later. */
function reportError(error: unknown, mechanism: { type: string; handled: boolean }): void {
  const timestamp = Date.now() / 1000;
  report(({ withScope, captureException: capture }) =>
    withScope((scope) => {
      scope.addEventProcessor((event) => ({ ...event, timestamp }));
      capture(error, { mechanism });
    }),
  );
}

export const captureException = (error: unknown): void => reportError(error, { type: 'generic', handled: true });

/** Starts the client at once, before its usual moment after the first screen. */
let startNow: () => Promise<unknown> = async () => {};

/** Longest time (ms) that a crashed app stays open to send its report. */
const LONGEST_REPORT = 4000;

/** Reports an error that may end the app, so the client is started and the report sent at once. */
export async function captureCrash(error: unknown): Promise<void> {
  reportError(error, { type: 'onerror', handled: false });
  await withTimeLimit(
    startNow().then(() => client?.flush()),
    LONGEST_REPORT,
  ).catch(() => {});
}

let stopWatching = () => {};

/** Collects uncaught errors from now on, until the client does it. `start` starts the client. */
export function keepCrashReports(start: () => Promise<unknown>): void {
  startNow = start;
  stopWatching = onUncaught(captureCrash);
}

type Options = Omit<Sentry.ReactNativeOptions, 'integrations'>;

async function startClient(options: Options): Promise<void> {
  const sentry = await import('@sentry/react-native');
  navigation = sentry.reactNavigationIntegration();
  // The client installs a handler of its own, which also calls the handler that it finds: ours has to be gone by then.
  stopWatching();
  sentry.init({ ...options, integrations: [navigation] });
  if (userId) sentry.setUser({ id: userId });
  if (container) navigation.registerNavigationContainer(container);
  client = sentry;
  for (const tell of pending.splice(0)) tell(client);
}

let starting: Promise<void> | undefined;

/** Starts the client once. If its code can't be loaded, the next call tries again. */
export function startCrashReports(options: Options): Promise<void> {
  starting ??= startClient(options).catch((error: unknown) => {
    starting = undefined;
    throw error;
  });
  return starting;
}

export function identifyInCrashReports(id: string): void {
  userId = id;
  client?.setUser({ id });
}

/** Measures how long it takes to get from one screen to the next. */
export const routingInstrumentation = {
  registerNavigationContainer(ref: unknown): void {
    container = ref;
    navigation?.registerNavigationContainer(ref);
  },
};

/** A span of time that is measured until `finish`. */
export interface Transaction {
  finish(): void;
}

export function startSpan(name: string): Transaction {
  const startTime = Date.now();
  return {
    finish() {
      const endTime = Date.now();
      report(({ startInactiveSpan }) => startInactiveSpan({ name, forceTransaction: true, startTime }).end(endTime));
    },
  };
}

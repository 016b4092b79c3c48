import type * as Sentry from '@sentry/react-native';
import { inTime } from './inTime';
import { onUncaught } from './uncaught';

type Client = typeof Sentry;

/** The reporting client, once it has been started: its code is large and comes after the first screen. */
let client: Client | undefined;
let navigation: ReturnType<Client['reactNavigationIntegration']> | undefined;
let container: unknown;
let userId: string | undefined;

/** What happened before, in its order. */
const kept: ((client: Client) => void)[] = [];
const MOST = 100;

function report(tell: (client: Client) => void): void {
  if (client) tell(client);
  else if (kept.length < MOST) kept.push(tell);
}

/** Reports an error, or a text that describes one, with the time at which it is given. */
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

/** Starts the client with its options, as the app does it by itself later. */
let startNow: () => Promise<unknown> = async () => {};

/** As long as the phone may wait with closing the app. */
const LONGEST_REPORT = 4000;

/** The start may end here: nothing waits for a better moment. */
export async function captureCrash(error: unknown): Promise<void> {
  reportError(error, { type: 'onerror', handled: false });
  await inTime(
    startNow().then(() => client?.flush()),
    LONGEST_REPORT,
  ).catch(() => {});
}

let stopWatching = () => {};

/** From here on nothing that fails is lost. */
export function keepCrashReports(start: () => Promise<unknown>): void {
  startNow = start;
  stopWatching = onUncaught(captureCrash);
}

type Options = Omit<Sentry.ReactNativeOptions, 'integrations'>;

async function startClient(options: Options): Promise<void> {
  const sentry = await import('@sentry/react-native');
  navigation = sentry.reactNavigationIntegration();
  // From now on the client does that, and keeps what it finds as the handler before.
  stopWatching();
  sentry.init({ ...options, integrations: [navigation] });
  if (userId) sentry.setUser({ id: userId });
  if (container) navigation.registerNavigationContainer(container);
  client = sentry;
  for (const tell of kept.splice(0)) tell(client);
}

let starting: Promise<void> | undefined;

/** Starts the client, once. Without a connection its code doesn't come: then the next call tries again. */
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

/** Traces how long the way from screen to screen takes. */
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

import type * as Sentry from '@sentry/react-native';

/** The reporting client, once it has been started: its code is large and comes only then. */
let client: typeof Sentry | undefined;
let navigation: ReturnType<typeof Sentry.reactNavigationIntegration> | undefined;
let container: unknown;
let userId: string | undefined;

export async function startCrashReports(options: Omit<Sentry.ReactNativeOptions, 'integrations'>): Promise<void> {
  const sentry = await import('@sentry/react-native');
  navigation = sentry.reactNavigationIntegration();
  sentry.init({ ...options, integrations: [navigation] });
  if (userId) sentry.setUser({ id: userId });
  if (container) navigation.registerNavigationContainer(container);
  client = sentry;
}

/** Reports an error, or a text that describes one. Before the start it is dropped. */
export function captureException(error: unknown): void {
  client?.captureException(error);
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

export function startSpan(name: string): Transaction | undefined {
  const span = client?.startInactiveSpan({ name, forceTransaction: true });
  return span && { finish: () => span.end() };
}

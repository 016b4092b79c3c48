import type * as Sentry from '@sentry/react-native';

export type CrashReportOptions = Sentry.ReactNativeOptions;

/** The reporting client, once it has been started. Its code is large and loaded only then. */
let client: typeof Sentry | undefined;

export const crashReports = {
  async start(options: CrashReportOptions): Promise<void> {
    const sentry = await import('@sentry/react-native');
    sentry.init(options);
    client = sentry;
  },
};

/** Reports an error, or a text that describes one. Without a started client it is dropped. */
export function captureException(error: unknown): void {
  client?.captureException(error);
}

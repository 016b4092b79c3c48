import { AppConstants } from '@/core/AppConstants';
import { hideAddresses } from '@/core/events/hideAddresses';
import { hideHash } from '@/core/events/hideHash';
import { startCrashReports } from '@/platform/crashReports';
import { featureFlags } from '@/platform/featureFlags';
import { Settings } from '@/settings';

interface FlagConfig {
  dsn?: string;
  sampleRate?: number;
}

const address = () =>
  Settings.CRASH_REPORT_HOST && `https://${Settings.CRASH_REPORT_KEY}@${Settings.CRASH_REPORT_HOST}/3`;

const release = () =>
  [`${AppConstants.PACKAGE_NAME}${AppConstants.APP_VERSION}`, AppConstants.CODEPUSH_LABEL].filter(Boolean).join('-');

/** By which a browser tells what was tapped: "Select Asha Sharma". */
const LABELS = /\[(?:aria-label|title|alt)="[^"]*"\]/g;

/** Reports go to people who look for a fault, not for an employer or a candidate. */
const withoutPersonalData = <T>(report: T): T =>
  JSON.parse(JSON.stringify(report), (key, value: unknown) => {
    const shown = hideHash(key, value);
    return typeof shown === 'string' ? hideAddresses(shown.replace(LABELS, '')) : shown;
  }) as T;

/** What the reporting client adds for itself isn't sent, and can't be written as JSON. */
const cleaned = <T extends { sdkProcessingMetadata?: unknown }>(event: T): T => ({
  ...withoutPersonalData({ ...event, sdkProcessingMetadata: undefined }),
  sdkProcessingMetadata: event.sdkProcessingMetadata,
});

/** Needs the flag client, which holds the options. Without an address for the reports nothing is started. */
export async function initialiseSentry(): Promise<void> {
  try {
    const value = featureFlags.getValue('sentry_config_qv');
    const config = value ? (JSON.parse(String(value)) as FlagConfig) : {};
    const dsn = config.dsn || address();
    if (!dsn) return;
    await startCrashReports({
      dsn,
      environment: 'production',
      tracesSampleRate: config.sampleRate || 0.5,
      enableAutoSessionTracking: true,
      release: release(),
      dist: AppConstants.APP_BUILD,
      enableNative: true,
      // A picture would show whoever is on the screen, with name and number.
      attachScreenshot: false,
      beforeSend: cleaned,
      beforeSendTransaction: cleaned,
      // What was logged stands in the message, too.
      beforeBreadcrumb: ({ data, ...step }) =>
        withoutPersonalData({ ...step, data: data && { ...data, arguments: undefined } }),
    });
  } catch (error) {
    console.error(error);
  }
}

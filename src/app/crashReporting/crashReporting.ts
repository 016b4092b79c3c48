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

const defaultDsn = () =>
  Settings.CRASH_REPORT_HOST && `https://${Settings.CRASH_REPORT_KEY}@${Settings.CRASH_REPORT_HOST}/3`;

const release = () =>
  [`${AppConstants.PACKAGE_NAME}${AppConstants.APP_VERSION}`, AppConstants.CODEPUSH_LABEL].filter(Boolean).join('-');

/** Labels in the description of a tapped element. They may contain names, such as "Select Asha Sharma". */
const LABELS = /\[(?:aria-label|title|alt)="[^"]*"\]/g;

/** Removes names, sign-in hashes, queries and file names from a report. */
const withoutPersonalData = <T>(report: T): T =>
  JSON.parse(JSON.stringify(report), (key, value: unknown) => {
    const shown = hideHash(key, value);
    return typeof shown === 'string' ? hideAddresses(shown.replace(LABELS, '')) : shown;
  }) as T;

/** Leaves out `sdkProcessingMetadata`: the reporting client doesn't send it, and it can't be written as JSON. */
const cleaned = <T extends { sdkProcessingMetadata?: unknown }>(event: T): T => ({
  ...withoutPersonalData({ ...event, sdkProcessingMetadata: undefined }),
  sdkProcessingMetadata: event.sdkProcessingMetadata,
});

/** Starts crash reporting with the options in a feature flag. Without an address to report to, it stays off. */
export async function initialiseSentry(): Promise<void> {
  try {
    const value = featureFlags.getValue('sentry_config_qv');
    const config = value ? (JSON.parse(String(value)) as FlagConfig) : {};
    const dsn = config.dsn || defaultDsn();
    if (!dsn) return;
    await startCrashReports({
      dsn,
      environment: 'production',
      tracesSampleRate: config.sampleRate || 0.5,
      enableAutoSessionTracking: true,
      release: release(),
      dist: AppConstants.APP_BUILD,
      enableNative: true,
      // A screenshot could show candidates with their names and phone numbers.
      attachScreenshot: false,
      beforeSend: cleaned,
      beforeSendTransaction: cleaned,
      // Leaves out the arguments of console calls, which JSON can't always represent. The message has them as text.
      beforeBreadcrumb: ({ data, ...step }) =>
        withoutPersonalData({ ...step, data: data && { ...data, arguments: undefined } }),
    });
  } catch (error) {
    console.error(error);
  }
}

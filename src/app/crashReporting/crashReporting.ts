import { AppConstants } from '@/core/AppConstants';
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
      attachScreenshot: true,
    });
  } catch (error) {
    console.error(error);
  }
}

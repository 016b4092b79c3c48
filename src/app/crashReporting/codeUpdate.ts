/*
 * Looks for a code update, lets two feature flags set how that is done, and logs each status the
 * updater reports as an analytics event. The flags are requested first if that hasn't happened
 * yet. An error thrown on the way is reported and doesn't reach the caller.
 */
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { initialiseFlagSmith, isFeatureEnabled } from '@/core/flags/FlagSmithSetup';
import { codeUpdates } from '@/platform/codeUpdates';
import { captureException } from '@/platform/crashReports';
import { featureFlags } from '@/platform/featureFlags';
import type { UpdateStatus } from '@/platform/interfaces';

/**
 * The `Record` type makes the compiler demand an event for each status.
 */
const events: Record<UpdateStatus, string> = {
  downloading: FeatureAnalyticsEvents.codepush.codepush_downloading_package,
  installed: FeatureAnalyticsEvents.codepush.codepush_update_installed,
  failed: FeatureAnalyticsEvents.codepush.codepush_update_error,
};

/** Looks for a code update. Called once per start. */
export async function initCodePushFlow(): Promise<void> {
  try {
    if (!featureFlags.isStarted) await initialiseFlagSmith();
    const asksFirst = await isFeatureEnabled('codepush_update_with_dialogue_box');
    const waitsForScreens = await isFeatureEnabled('custom_codepush_sync');
    await codeUpdates.sync({ asksFirst, waitsForScreens }, (status) => AppAnalytics.logEvent(events[status]));
  } catch (error) {
    captureException(error);
  }
}

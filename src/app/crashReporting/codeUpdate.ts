import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { codeUpdates, type UpdateStatus } from '@/platform/codeUpdates';
import { captureException } from '@/platform/crashReports';
import { featureFlags } from '@/platform/featureFlags';
import { initialiseFlagSmith } from '@/core/flags/FlagSmithSetup';
import { _rootStore } from '@/core/stores/rootStore';

const events: Record<UpdateStatus, string> = {
  downloading: FeatureAnalyticsEvents.codepush.codepush_downloading_package,
  installed: FeatureAnalyticsEvents.codepush.codepush_update_installed,
  failed: FeatureAnalyticsEvents.codepush.codepush_update_error,
};

/** Looks for newer script code, once in a run. */
export async function initCodePushFlow(): Promise<void> {
  try {
    if (!featureFlags.isStarted) await initialiseFlagSmith();
    if (featureFlags.hasFeature('custom_codepush_sync')) _rootStore.disallowCodepushRestartOnCriticalUserFlow = true;
    const asksFirst = featureFlags.hasFeature('codepush_update_with_dialogue_box');
    await codeUpdates.sync({ asksFirst }, (status) => AppAnalytics.logEvent(events[status]));
  } catch (error) {
    captureException(error);
  }
}

const whileGated = (act: () => void) => () => {
  if (_rootStore.disallowCodepushRestartOnCriticalUserFlow) act();
};
const allow = whileGated(() => codeUpdates.allowRestart());
const holdBack = whileGated(() => codeUpdates.disallowRestart());

/** What screens call so that no restart interrupts an employer at the wrong moment. */
export const codepushRestartConfig = {
  HOME_PAGE: { onFocus: allow },
  JPF: { onMount: holdBack },
  RECHARGE: { onMount: holdBack },
  PAYMENT_PAGE: { onMount: holdBack },
  LOGIN: { onMount: holdBack, onUnmount: allow },
};

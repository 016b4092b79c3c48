import { codeUpdates } from '@/platform/codeUpdates';

const allow = () => codeUpdates.allowRestart();
const disallow = () => codeUpdates.disallowRestart();

/**
 * A code update restarts the app. Screens call these functions to postpone the restart while an employer signs in,
 * fills in a form or pays. The feature flag `custom_codepush_sync` turns this on.
 */
export const codepushRestartConfig = {
  HOME_PAGE: { onFocus: allow },
  /** The job-post form. */
  JPF: { onMount: disallow },
  RECHARGE: { onMount: disallow },
  PAYMENT_PAGE: { onMount: disallow },
  LOGIN: { onMount: disallow, onUnmount: allow },
};

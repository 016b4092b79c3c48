import { codeUpdates } from '@/platform/codeUpdates';

const allow = () => codeUpdates.allowRestart();
const holdBack = () => codeUpdates.disallowRestart();

/** What screens call so that no restart interrupts an employer at the wrong moment. A flag decides whether it counts. */
export const codepushRestartConfig = {
  HOME_PAGE: { onFocus: allow },
  JPF: { onMount: holdBack },
  RECHARGE: { onMount: holdBack },
  PAYMENT_PAGE: { onMount: holdBack },
  LOGIN: { onMount: holdBack, onUnmount: allow },
};

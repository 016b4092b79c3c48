import { codeUpdates } from '@/platform/codeUpdates';
import { _rootStore } from './stores/rootStore';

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

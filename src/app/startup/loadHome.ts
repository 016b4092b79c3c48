import { AppConstants } from '@/core/AppConstants';
import { LoginModel } from '@/core/session/LoginModel';
import { sessionRestored } from '@/core/session/sessionRestore';
import { incomingLinks } from '@/platform/incomingLinks';
import { askForHome } from '@/stores/dashboard/askForHome';

/**
 * Preloads the content of the home if the app starts there, and returns whether it does. Restore the language before,
 * since the content depends on it.
 */
export async function loadHome(): Promise<boolean> {
  const [isOpenedByLink] = await Promise.all([incomingLinks.haveOpenedApp(), sessionRestored]);
  const isNext = Boolean(LoginModel.data.userId) && !isOpenedByLink && !AppConstants.SINGULAR_DDL;
  if (isNext) void askForHome();
  return isNext;
}

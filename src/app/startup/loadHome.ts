import { AppConstants } from '@/core/AppConstants';
import { LoginModel } from '@/core/session/LoginModel';
import { sessionRestored } from '@/core/session/sessionRestore';
import { incomingLinks } from '@/platform/incomingLinks';
import { askForHome } from '@/stores/dashboard/askForHome';

/**
 * Asks for what the home shows first, when the start leads there; the result tells that. What is asked depends on the
 * language, which is known by now.
 */
export async function loadHome(): Promise<boolean> {
  const [isOpenedByLink] = await Promise.all([incomingLinks.haveOpenedApp(), sessionRestored]);
  const isNext = Boolean(LoginModel.data.userId) && !isOpenedByLink && !AppConstants.SINGULAR_DDL;
  if (isNext) void askForHome();
  return isNext;
}

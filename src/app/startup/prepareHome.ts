import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { LoginModel } from '@/core/session/LoginModel';
import { sessionRestored } from '@/core/session/sessionRestore';
import { incomingLinks } from '@/platform/incomingLinks';
import { askForHome } from '@/stores/dashboard/askForHome';

/** When the start leads to the home, it loads and is drawn behind the splash. The texts are in their language by now. */
export async function prepareHome(): Promise<void> {
  const [isOpenedByLink] = await Promise.all([incomingLinks.haveOpenedApp(), sessionRestored]);
  if (!LoginModel.data.userId || isOpenedByLink || AppConstants.SINGULAR_DDL) return;
  void askForHome();
  await navigation.prepareHome();
}

import { callGetUserConfigAPI } from '@/api/employerConfiguration';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { LoginData } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { beforeSignIn } from '@/core/session/StorageKeys';
import { showToast } from '@/core/showToast';
import { checkAccountStatus } from '@/stores/restrictedAccess/checkAccountStatus';
import { productText } from '@/ui/language/languageAndContent';

/** Actions between the steps of `completeSignIn`. Each way to sign in has its own. */
export interface SignInPath {
  onAccepted?: () => void;
  /** Called as soon as requests are sent with the new token. */
  onSignedIn?: () => void;
  beforeHome?: () => void;
}

/** Signs in with the record from the auth service, and opens the home. */
export async function completeSignIn(record: LoginData, path: SignInPath = {}): Promise<void> {
  await beforeSignIn();
  path.onAccepted?.();
  await LoginModel.setData(record);
  path.onSignedIn?.();
  void LoginModel.saveToken();
  // The configuration decides which home is shown, but it isn't required.
  await callGetUserConfigAPI();
  // If the configuration was refused, the employer has been logged out and sees the sign-in screen.
  if (!LoginModel.data.userId) return showToast(productText('Something went wrong'));
  path.beforeHome?.();
  await navigation.navigateAndReset(RouteNames.HomeNew);
  void checkAccountStatus();
}

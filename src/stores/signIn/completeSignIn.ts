import { callGetUserConfigAPI } from '@/api/employerConfiguration';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { LoginData } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { beforeSignIn } from '@/core/session/StorageKeys';
import { showToast } from '@/core/showToast';
import { productText } from '@/ui/language/languageAndContent';

/** What a way of signing in does between the steps that all of them share. */
export interface SignInPath {
  onAccepted?: () => void;
  /** The record is held: requests carry the new token from here on. */
  onSignedIn?: () => void;
  beforeHome?: () => void;
  afterHome?: () => void;
}

/** Takes the auth service's record and ends on the employer's home. */
export async function completeSignIn(record: LoginData, path: SignInPath = {}): Promise<void> {
  await beforeSignIn();
  path.onAccepted?.();
  await LoginModel.setData(record);
  path.onSignedIn?.();
  void LoginModel.saveToken();
  // The home takes its variant from the configuration, but opens without one as well.
  await callGetUserConfigAPI();
  // A refused configuration has logged the employer out, which ends on the sign-in screen.
  if (!LoginModel.data.userId) return showToast(productText('Something went wrong'));
  path.beforeHome?.();
  await navigation.navigateAndReset(RouteNames.HomeNew);
  path.afterHome?.();
}

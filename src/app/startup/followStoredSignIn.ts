import { json } from '@/core/describe';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { storageKeys } from '@/core/session/keys';
import { loginData } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { reloadPage } from '@/platform/reloadPage';
import { onChangeInOtherTab, secureStorage } from '@/platform/secureStorage';

async function compare(): Promise<void> {
  const text = await secureStorage.get(storageKeys.LOGIN_DATA).catch(() => null);
  const stored = text ? json(loginData)(text) : undefined;
  const { data } = LoginModel;
  // The same employer has signed in once more: the former token may be worth nothing now.
  if (stored?.userId === data.userId) LoginModel.setDataWithoutFlagSmith({ ...data, ...stored });
  // Before there is an account, the first job post that somebody writes here is kept nowhere else.
  else if (data.userId || (stored && navigation.currentRoute() !== RouteNames.FormMain)) reloadPage();
}

/**
 * One employer is signed in in all tabs of a browser. When another tab has signed out or signed in somebody else, this
 * one begins anew with what it finds; the stored data is the other's by then, and stays as it is.
 */
export const followStoredSignIn = (): void => onChangeInOtherTab(storageKeys.LOGIN_DATA, () => void compare());

import { json } from '@/core/describe';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { storageKeys } from '@/core/session/keys';
import { loginData } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { reloadPage } from '@/platform/reloadPage';
import { onChangeInOtherTab, secureStorage } from '@/platform/secureStorage';

async function applyStoredSignIn(): Promise<void> {
  const text = await secureStorage.get(storageKeys.LOGIN_DATA).catch(() => null);
  const stored = text ? json(loginData)(text) : undefined;
  const { data } = LoginModel;
  // The same employer has signed in again, so the token of this tab may be invalid.
  if (stored?.userId === data.userId) LoginModel.setDataWithoutFlagSmith({ ...data, ...stored });
  // A new employer's first job post is stored nowhere before there is an account, so a reload would lose it.
  else if (data.userId || (stored && navigation.currentRoute() !== RouteNames.FormMain)) reloadPage();
}

/**
 * Keeps the tabs of a browser on the same sign-in: when another tab signs out or signs in somebody else, this one
 * reloads. Unlike a logout, it removes no stored data, which may belong to the new employer.
 */
export const followStoredSignIn = (): void =>
  onChangeInOtherTab(storageKeys.LOGIN_DATA, () => void applyStoredSignIn());

import { AppUtility } from '../utility/AppUtility';
import type { LoginData } from '../session/LoginData';
import { LoginModel, signInEffects } from '../session/LoginModel';

/** Applies the stored sign-in record and leads on from there. */
export class AppsNavigation {
  /** The record's JSON text; the employer counts as signed in while there is one. */
  loginData: string | null = null;

  /** Fails when the text is no record. */
  setLoginData(text: string | null): void {
    const record = text ? (JSON.parse(text) as LoginData) : null;
    this.loginData = text;
    if (!record) return;
    LoginModel.setData(record).catch(AppUtility.catchSentryException);
    void signInEffects.uploadPushToken();
  }
}

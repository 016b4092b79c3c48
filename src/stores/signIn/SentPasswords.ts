import { STATUS } from '@/core/ApiResult';
import type { LoginData } from '@/core/session/LoginData';
import { requestSignIn } from './signInRequests';

/** New passwords that the account may have accepted. Only a sign-in can tell. */
export class SentPasswords {
  readonly #all = new Set<string>();

  add(password: string): void {
    this.#all.add(password);
  }

  /** Tries to sign in with each of them, and returns the one that was accepted. */
  async signIn(username: string): Promise<{ password: string; record: LoginData } | undefined> {
    for (const password of this.#all) {
      const result = await requestSignIn({ username, phone_no: username, login_type: 'password', password });
      if (result.status === STATUS.SUCCESS) return { password, record: result.data };
      // If one sign-in has timed out, the next would probably take as long.
      if (result.kind === 'late') break;
    }
    return undefined;
  }
}

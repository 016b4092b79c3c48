import { STATUS } from '@/core/ApiResult';
import type { LoginData } from '@/core/session/LoginData';
import { requestSignIn } from './signInRequests';

/** New passwords whose answer got lost. Each of them may be the account's by now, and only a sign-in tells. */
export class SentPasswords {
  readonly #all = new Set<string>();

  add(password: string): void {
    this.#all.add(password);
  }

  /** Signs in with the one that holds, if any does. */
  async signIn(username: string): Promise<{ password: string; record: LoginData } | undefined> {
    for (const password of this.#all) {
      const result = await requestSignIn({ username, phone_no: username, login_type: 'password', password });
      if (result.status === STATUS.SUCCESS) return { password, record: result.data };
      // Each of the others would be waited for as long.
      if (result.kind === 'late') break;
    }
    return undefined;
  }
}

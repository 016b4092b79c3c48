import { STATUS } from '@/core/ApiResult';
import type { LoginData } from '@/core/session/LoginData';
import { requestSignIn } from './signInRequests';

/**
 * New passwords that were sent without an answer. The account may have accepted any of them, which only a sign-in can
 * tell.
 */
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
      // After a timeout, the other passwords would only take as long again.
      if (result.kind === 'late') break;
    }
    return undefined;
  }
}

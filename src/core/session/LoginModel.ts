import { EventTransfer } from '@/platform/eventTransfer';
import { secureStorage } from '@/platform/secureStorage';
import { AppConstants } from '../AppConstants';
import { observeFields } from '../stores/observeFields';
import { storageKeys } from './keys';
import { type LoginData, signedOutRecord } from './LoginData';

/**
 * Functions that run when the sign-in record changes. Each is set by the module that does the work. Importing those
 * modules here would be circular, since their requests need the sign-in record.
 */
export const signInEffects = {
  moveFlagsToSignedIn: async (_user: { userId: number }): Promise<void> => {},
  moveFlagsToSignedOut: async (): Promise<void> => {},
  uploadPushToken: async (): Promise<void> => {},
  initiatePayments: async (_token: string | undefined): Promise<void> => {},
};

/** Holds the signed-in employer. Signed in means that `data.userId` is not 0. */
class SignInRecord {
  data: LoginData = signedOutRecord();

  constructor() {
    observeFields(this);
  }

  async setData(record: LoginData): Promise<void> {
    // If the same employer signs in again, fields that the answer lacks keep their values, such as `profileInfo`.
    this.data = record.userId === this.data.userId ? { ...this.data, ...record } : record;
    // This only prepares payments. If it fails, the first payment takes a moment longer.
    signInEffects.initiatePayments(record.token?.access_token).catch(() => {});
    await signInEffects.moveFlagsToSignedIn({ userId: record.userId });
  }

  setDataWithoutFlagSmith(record: LoginData | null | undefined): void {
    this.data = record ?? signedOutRecord();
    if (!record) EventTransfer.logoutApplogic().catch(() => {});
  }

  setJobPostToken(token: string): void {
    this.data.job_post_token = token;
  }

  resetLogindata(): void {
    this.data = signedOutRecord();
    void signInEffects.moveFlagsToSignedOut();
  }

  /**
   * Stores the record for the next start. It ends early, without an error, if a write fails or the employer signs out
   * meanwhile.
   */
  async saveToken(): Promise<void> {
    const record = this.data;
    const entries: [key: string, value: string][] = [
      [storageKeys.LOGIN_DATA, JSON.stringify(record)],
      [AppConstants.IS_WALLET_USER, String(Boolean(record.is_wallet_user))],
      [storageKeys.ACCESS_TOKEN, record.token?.access_token ?? ''],
    ];
    for (const [key, value] of entries) {
      if (this.data !== record) return;
      try {
        await secureStorage.set(key, value);
      } catch {
        // The key may still hold the record of a former employer, which the next start must not restore.
        if (this.data === record) await secureStorage.remove(key).catch(() => {});
        break;
      }
    }
    void signInEffects.uploadPushToken();
  }
}

export const LoginModel = new SignInRecord();

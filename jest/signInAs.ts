import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';

/** Signs in one of the local marketplace's employers, without going through the screens. */
export const signInAs = (userId: number): void =>
  LoginModel.setDataWithoutFlagSmith({ ...signedOutRecord(), userId, token: { access_token: `tok-${userId}` } });

import { ApiCallWrappers } from '@/api/ApiCallWrappers';
import { PayloadCodec } from '@/api/PayloadCodec';

/** Credentials that are exchanged for a sign-in record. */
export type SignInRequest =
  | { username: string; phone_no: string; login_type: 'password' | 'otp'; password: string }
  | { login_type: 'hash'; hash: string };

/** Makes the auth service send a one-time code to a registered phone. */
export interface VerifyUserRequest {
  username: string;
  login_type: 'otp';
}

const coded = (record: SignInRequest | VerifyUserRequest) => ({ data: PayloadCodec.getEncryptedData(record) });

export const requestSignIn = (credentials: SignInRequest) =>
  ApiCallWrappers.callSignInUserAPI(coded(credentials), credentials.login_type === 'hash');

export const requestCode = (phoneNumber: string) =>
  ApiCallWrappers.callVerifyUserAPI(coded({ username: phoneNumber, login_type: 'otp' }));

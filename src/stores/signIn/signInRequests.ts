import { callAPIs } from '@/api/callAPIs';
import { legacySignInUser, signInUser, verifyUser } from '@/api/endpoints/account';
import { PayloadCodec } from '@/core/PayloadCodec';

/** Credentials that are exchanged for a sign-in record. */
export type SignInRequest =
  | { username: string; phone_no: string; login_type: 'password' | 'otp'; password: string }
  | { login_type: 'hash'; hash: string };

/** Makes the auth service send a one-time code to a registered phone. */
export interface VerifyUserRequest {
  username: string;
  login_type: 'otp';
}

/** How the auth service takes a record. */
export const coded = (record: object) => ({ data: PayloadCodec.getEncryptedData(record) });

/** A success brings the record of an employer who is signed in. The hash of a link goes to an older service, plain. */
export const requestSignIn = (credentials: SignInRequest) =>
  callAPIs(credentials.login_type === 'hash' ? legacySignInUser(credentials) : signInUser(coded(credentials)));

export const requestCode = (phoneNumber: string) =>
  callAPIs(verifyUser(coded({ username: phoneNumber, login_type: 'otp' } satisfies VerifyUserRequest)));

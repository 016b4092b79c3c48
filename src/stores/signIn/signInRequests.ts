import { callAPIs } from '@/api/callAPIs';
import { signInUser, verifyUser } from '@/api/endpoints/account';
import { PayloadCodec } from '@/core/PayloadCodec';

/** Credentials that are exchanged for a sign-in record. */
export interface SignInRequest {
  username: string;
  phone_no: string;
  login_type: 'password' | 'otp';
  /** Or the code. */
  password: string;
}

/** Makes the auth service send a one-time code to a registered phone. */
export interface VerifyUserRequest {
  username: string;
  login_type: 'otp';
}

/** How the auth service takes a record. */
export const coded = (record: object) => ({ data: PayloadCodec.getEncryptedData(record) });

/** A success brings the record of an employer who is signed in. */
export const requestSignIn = (credentials: SignInRequest) => callAPIs(signInUser(coded(credentials)));

export const requestCode = (phoneNumber: string) =>
  callAPIs(verifyUser(coded({ username: phoneNumber, login_type: 'otp' } satisfies VerifyUserRequest)));

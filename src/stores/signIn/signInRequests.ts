import { callAPIs } from '@/api/callAPIs';
import { signInUser, verifyUser } from '@/api/endpoints/account';
import { PayloadCodec } from '@/core/PayloadCodec';

/** Credentials that are exchanged for a sign-in record. */
export interface SignInRequest {
  username: string;
  phone_no: string;
  login_type: 'password' | 'otp';
  /** The password, or the code if `login_type` is "otp". */
  password: string;
}

/** Requests a one-time code for a registered phone number. */
export interface VerifyUserRequest {
  username: string;
  login_type: 'otp';
}

/** Encodes a record in the way that the auth service expects. */
export const coded = (record: object) => ({ data: PayloadCodec.getEncryptedData(record) });

/** The answer has the record of the employer. */
export const requestSignIn = (credentials: SignInRequest) => callAPIs(signInUser(coded(credentials)));

export const requestCode = (phoneNumber: string) =>
  callAPIs(verifyUser(coded({ username: phoneNumber, login_type: 'otp' } satisfies VerifyUserRequest)));

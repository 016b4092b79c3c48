import { ApiCallWrappers } from '@/api/ApiCallWrappers';
import { type ApiResult, failed, STATUS } from '@/api/callAPIs';
import type { EncodedAnswer } from '@/api/endpoints/account';
import { PayloadCodec } from '@/api/PayloadCodec';
import type { LoginData } from '@/core/session/LoginData';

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

/** The record in an answer of the auth service, if it has a readable one. */
export function decodedRecord<T extends object>(answer: EncodedAnswer | null): T | null {
  try {
    return answer?.data ? PayloadCodec.getDecryptedData<T | null>(answer.data) : null;
  } catch {
    return null;
  }
}

/** A success brings the record of an employer who is signed in. */
export async function requestSignIn(credentials: SignInRequest): Promise<ApiResult<LoginData>> {
  const result = await ApiCallWrappers.callSignInUserAPI(coded(credentials), credentials.login_type === 'hash');
  return result.status === STATUS.SUCCESS && !result.data.userId ? failed(null) : result;
}

export const requestCode = (phoneNumber: string) =>
  ApiCallWrappers.callVerifyUserAPI(coded({ username: phoneNumber, login_type: 'otp' } satisfies VerifyUserRequest));

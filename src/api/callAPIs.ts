import { type ApiResult, failed, SIGNED_OUT, success } from '@/core/ApiResult';
import { LoginModel } from '@/core/session/LoginModel';
import { checkSession } from './employerConfiguration';
import './eventDelivery';
import { failureOf } from './failureOf';
import { type Answer, isTokenRefused } from './serviceClients';

async function resultOf<T>(request: Promise<Answer<T>>): Promise<ApiResult<T>> {
  try {
    return success((await request).data);
  } catch (failure) {
    if (isTokenRefused(failure)) checkSession();
    return failureOf(failure);
  }
}

/** Yields the outcome of a request as a value, and never throws. An answer that arrives after a logout is a failure. */
export async function callAPIs<T>(request: Promise<Answer<T>>): Promise<ApiResult<T>> {
  const { userId } = LoginModel.data;
  const result = await resultOf(request);
  return userId && userId !== LoginModel.data.userId ? failed(SIGNED_OUT, 'signedOut') : result;
}

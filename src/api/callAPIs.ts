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

/** Turns every outcome of a request into a result. What comes after a logout is no success any more. */
export async function callAPIs<T>(request: Promise<Answer<T>>): Promise<ApiResult<T>> {
  const { userId } = LoginModel.data;
  const result = await resultOf(request);
  return userId && userId !== LoginModel.data.userId ? failed(SIGNED_OUT, 'signedOut') : result;
}

import { STATUS } from '@/core/ApiResult';
import { LoginModel } from '@/core/session/LoginModel';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { callAPIs } from './callAPIs';
import { quietly } from './endpoint';
import { getProfileInfo } from './endpoints/account';

/**
 * Loads the company's details and the progress of its profile, which the side menu shows. Returns whether that has
 * succeeded.
 */
export async function callGetProfileInfo(ask = quietly.get): Promise<boolean> {
  const result = await whileSignedIn(callAPIs(getProfileInfo(ask)));
  if (result?.status !== STATUS.SUCCESS) return false;
  LoginModel.data.profileInfo = result.data;
  return true;
}

import { callAPIs } from '@/api/callAPIs';
import { getAccountStatus, restrictionIn } from '@/api/endpoints/account';
import { LoginModel } from '@/core/session/LoginModel';
import { _rootStore } from '@/core/stores/rootStore';

/** Lets the root store know whether the marketplace restricts the account that has just signed in. */
export async function checkAccountStatus(): Promise<void> {
  const employer = LoginModel.data;
  const { data } = await callAPIs(getAccountStatus());
  if (employer === LoginModel.data) _rootStore.setRestrictUserModalContent(restrictionIn(data) ?? null);
}

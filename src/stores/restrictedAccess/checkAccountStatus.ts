import { callAPIs } from '@/api/callAPIs';
import { getAccountStatus, restrictionIn } from '@/api/endpoints/account';
import { STATUS } from '@/core/ApiResult';
import { getToken } from '@/core/session/sessionFacts';
import { _rootStore } from '@/core/stores/rootStore';

/**
 * Asks whether the marketplace restricts the account, which it may tell in a refusal, too. While it does, a sheet lies
 * over the whole app and the home sells nothing. Without an answer all stays as it is.
 */
export async function checkAccountStatus(): Promise<void> {
  const token = getToken();
  const { status, data } = await callAPIs(getAccountStatus());
  const content = restrictionIn(data) ?? null;
  if (token !== getToken() || (!content && status === STATUS.ERROR)) return;
  _rootStore.setRestrictUserModalContent(content);
}

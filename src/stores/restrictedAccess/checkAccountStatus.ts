import { callAPIs } from '@/api/callAPIs';
import { getAccountStatus, restrictionIn } from '@/api/endpoints/account';
import { STATUS } from '@/core/ApiResult';
import { getToken } from '@/core/session/sessionFacts';
import { _rootStore } from '@/core/stores/rootStore';

/** When the request for the latest known status was sent, by `performance.now()`. */
let knownAt = -Infinity;

/**
 * Loads whether the marketplace restricts the account, and why. Even a refusal of the request may contain the reason. A
 * restricted account has a sheet over the whole app, and no offers on the home. If the request fails without a reason,
 * nothing changes.
 */
export async function checkAccountStatus(): Promise<void> {
  const token = getToken();
  const sentAt = performance.now();
  const { status, data } = await callAPIs(getAccountStatus());
  const content = restrictionIn(data) ?? null;
  // Answers can arrive in another order than the requests were sent.
  if (token !== getToken() || sentAt < knownAt || (!content && status === STATUS.ERROR)) return;
  knownAt = sentAt;
  _rootStore.setRestrictUserModalContent(content);
}

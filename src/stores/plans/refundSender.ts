import { callAPIs } from '@/api/callAPIs';
import { getRefundConfig, initiateRefund } from '@/api/endpoints/refunds';
import { SentOnce } from '@/api/SentOnce';
import { STATUS } from '@/core/ApiResult';

/** Whether the marketplace has the request already; undefined when that can't be found out. */
async function hasArrived(): Promise<boolean | undefined> {
  const config = await callAPIs(getRefundConfig('dashboard'));
  return config.status === STATUS.SUCCESS ? Boolean(config.data.refund_ticket_status) : undefined;
}

/** Sends one refund request: when its answer gets lost, it isn't sent again before the marketplace has been asked. */
export function refundSender() {
  const request = new SentOnce<{ ticket_id?: string }>();
  return (answers?: object) => request.send(() => callAPIs(initiateRefund(answers)), hasArrived);
}

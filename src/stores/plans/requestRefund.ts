import { patiently } from '@/api/endpoint';
import { callAPIs } from '@/api/callAPIs';
import { getRefundConfig, initiateRefund } from '@/api/endpoints/refunds';
import { sendOnce, type Sight } from '@/api/sendOnce';
import { STATUS } from '@/core/ApiResult';
import { getStore } from '@/core/stores/useStore';
import { HomeStore } from '@/stores/dashboard/HomeStore';

type Ticket = { ticket_id?: string };

/**
 * Checks whether a refund request has arrived. The service only tells the status of the latest ticket, so a change of
 * that status since `before` stands for a new ticket.
 */
async function look({ before }: { before?: string | null }): Promise<Sight<Ticket>> {
  const config = await callAPIs(getRefundConfig('dashboard', patiently.get));
  const now = config.status === STATUS.SUCCESS ? config.data.refund_ticket_status : undefined;
  if (now === undefined || before === undefined) return 'unclear';
  return now === (before ?? '') ? 'absent' : { found: {} };
}

/** Requests a refund. `answers` are those of the refund form, if the marketplace has one. */
export const requestRefund = (answers?: object) =>
  sendOnce({
    about: 'refund',
    canRecur: true,
    content: { before: getStore(HomeStore).refundTicketStatus },
    send: () => callAPIs(initiateRefund(answers)),
    look,
  });

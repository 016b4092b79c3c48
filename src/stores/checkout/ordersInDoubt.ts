import { doubts } from '@/api/doubts';
import type { Id } from '@/api/endpoint';
import { settleDoubts } from '@/api/sendOnce';
import { STATUS } from '@/core/ApiResult';
import { AppStrings } from '@/core/strings/AppStrings';
import type { CheckoutPlan } from './CheckoutPlan';
import { askForOrder, hasFailed } from './orderStatus';

interface Order {
  order_id: Id;
}

const aboutOf = ({ offerId, amount }: CheckoutPlan) => `payment of ${amount} for ${offerId}`;

/** The employer's orders whose payment was begun, and may still arrive: nobody pays for the same plan twice. */
export const ordersInDoubt = {
  has: async (plan: CheckoutPlan): Promise<boolean> => (await doubts.of(aboutOf(plan))).length > 0,

  async note(plan: CheckoutPlan, order_id: Id): Promise<void> {
    const known = await doubts.of(aboutOf(plan));
    const isKnown = known.some(({ content }) => String((content as Order).order_id) === String(order_id));
    if (!isKnown) await doubts.note(aboutOf(plan), { order_id });
  },

  /** The marketplace has told that the order was paid, or that it won't be. */
  async end(order_id: Id): Promise<void> {
    for (const doubt of await doubts.of()) {
      if (String((doubt.content as Partial<Order> | null)?.order_id) === String(order_id)) await doubts.end(doubt);
    }
  },

  /** The employer pays again, knowing that an earlier payment may arrive. */
  decide: (plan: CheckoutPlan): Promise<void> => doubts.decide(aboutOf(plan)),

  /** Asks for the earlier orders of a plan. Yields the one that was paid, or a failure when the employer doesn't pay again. */
  settle: (plan: CheckoutPlan) =>
    settleDoubts<Id, Order>({
      about: aboutOf(plan),
      question: AppStrings.earlier_payment_not_checked,
      look: async ({ order_id }) => {
        const answer = await askForOrder(order_id, true);
        if (answer.status === STATUS.ERROR) return 'unclear';
        if (answer.data.status === 'success') return { found: order_id };
        return hasFailed(answer.data) ? 'absent' : 'unclear';
      },
    }),
};

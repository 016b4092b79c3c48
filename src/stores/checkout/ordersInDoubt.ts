import { doubts } from '@/api/doubts';
import { type Id, isSameId } from '@/api/endpoint';
import { settleDoubts } from '@/api/sendOnce';
import { STATUS } from '@/core/ApiResult';
import { navigation } from '@/core/navigation/navigation';
import { askEmployer, takeBack } from '@/core/question';
import { AppStrings } from '@/core/strings/AppStrings';
import { createQueue } from '@/platform/queue';
import type { CheckoutPlan } from './CheckoutPlan';
import { askForOrder, hasFailed } from './orderStatus';
import { notePayment } from './paymentReport';

interface Order {
  order_id: Id;
}

/** Its price may be another one by the next try. */
const aboutOf = ({ offerId }: CheckoutPlan) => `payment for ${offerId}`;

/** Who ends an order finds it, however shortly before it was noted. */
const inTurn = createQueue();

/** The employer's orders whose payment was begun, and may still arrive: nobody pays for the same plan twice. */
export const ordersInDoubt = {
  has: async (plan: CheckoutPlan): Promise<boolean> => (await doubts.of(aboutOf(plan))).length > 0,

  note: (plan: CheckoutPlan, order_id: Id): Promise<void> =>
    inTurn(async () => {
      const known = await doubts.of(aboutOf(plan));
      const isKnown = known.some(({ content }) => isSameId((content as Order).order_id, order_id));
      if (!isKnown) await doubts.note(aboutOf(plan), { order_id });
    }),

  /** The marketplace has told that the order was paid, or that it won't be: nobody has to be asked any more. */
  end: (order_id: Id): Promise<void> =>
    inTurn(async () => {
      takeBack(AppStrings.earlier_payment_not_checked);
      for (const doubt of await doubts.of()) {
        if (isSameId((doubt.content as Partial<Order> | null)?.order_id, order_id)) await doubts.end(doubt);
      }
    }),

  /** The employer pays again, knowing that an earlier payment may arrive. */
  decide: (plan: CheckoutPlan): Promise<void> => doubts.decide(aboutOf(plan)),

  /**
   * Asks for the earlier orders of a plan. Yields the one that was paid, or a failure, when the employer doesn't pay
   * again. Who does may have had the plan for long.
   */
  async settle(plan: CheckoutPlan, isWanted: () => boolean, isNewUser?: boolean) {
    const screenKey = navigation.screenInFront();
    const settled = await settleDoubts<Id, Order>({
      about: aboutOf(plan),
      question: AppStrings.earlier_payment_not_checked,
      isWanted,
      look: async ({ order_id }) => {
        const answer = await askForOrder(order_id);
        if (answer.status === STATUS.ERROR) return 'unclear';
        if (answer.data.status === 'success') {
          notePayment(order_id, { isNewUser });
          return { found: order_id };
        }
        if (!hasFailed(answer.data)) return 'unclear';
        await ordersInDoubt.end(order_id);
        return 'absent';
      },
    });
    if (settled?.status !== STATUS.SUCCESS) return settled;
    // Who leaves before the answer or during the question is told the next time.
    await ordersInDoubt.note(plan, settled.data);
    const isPaidAgain = isWanted() && (await askEmployer(AppStrings.earlier_payment_arrived, screenKey));
    if (isWanted()) await ordersInDoubt.end(settled.data);
    return isPaidAgain ? undefined : settled;
  },
};

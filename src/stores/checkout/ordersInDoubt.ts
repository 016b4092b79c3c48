import { type Doubt, doubts } from '@/api/doubts';
import { type Id, isSameId } from '@/api/endpoint';
import { settleDoubts } from '@/api/sendOnce';
import { STATUS } from '@/core/ApiResult';
import { navigation } from '@/core/navigation/navigation';
import { askEmployer, takeBack } from '@/core/question';
import { AppStrings } from '@/core/strings/AppStrings';
import { createQueue } from '@/platform/queue';
import type { CheckoutPlan } from './CheckoutPlan';
import { askForOrder, outcomeOf } from './orderStatus';

/** Its price may be another one by the next try. */
const aboutOf = ({ offerId, pricingId = offerId }: CheckoutPlan) => `payment for ${pricingId}`;

const doubtsAbout = async (order_id: Id): Promise<Doubt[]> =>
  (await doubts.of()).filter(({ content }) => isSameId((content as { order_id?: Id } | null)?.order_id, order_id));

/** Who ends an order finds it, however shortly before it was noted. */
const inTurn = createQueue();

/**
 * The employer's orders whose payment was begun. Each stays in doubt until it has failed, or the employer has read that
 * it was paid: nobody pays for the same plan twice without knowing it.
 */
export const ordersInDoubt = {
  has: async (plan: CheckoutPlan): Promise<boolean> => (await doubts.of(aboutOf(plan))).length > 0,

  note: (plan: CheckoutPlan, order_id: Id): Promise<void> =>
    inTurn(async () => {
      if (!(await doubtsAbout(order_id)).length) await doubts.note(aboutOf(plan), { order_id });
    }),

  /** Nobody has to be asked about the order any more. */
  end: (order_id: Id): Promise<void> =>
    inTurn(async () => {
      takeBack(String(order_id));
      for (const doubt of await doubtsAbout(order_id)) {
        takeBack(doubt.about);
        await doubts.end(doubt);
      }
    }),

  /** Asks whether to pay again although this order may have been paid. After a "yes" the checkout doesn't ask once more. */
  async decide(order_id: Id, plan?: CheckoutPlan, screenKey?: string): Promise<boolean> {
    const isWanted = await askEmployer(AppStrings.earlier_payment_not_checked, screenKey, String(order_id));
    if (isWanted && plan) await doubts.decide(aboutOf(plan));
    return isWanted;
  },

  /**
   * Asks for the earlier orders of a plan. Yields the one that was paid, or a failure, when the employer doesn't pay
   * again. Who does may have had the plan for long.
   */
  async settle(plan: CheckoutPlan, isWanted: () => boolean, isNewUser?: boolean) {
    const screenKey = navigation.screenInFront();
    const settled = await settleDoubts<Id, { order_id: Id }>({
      about: aboutOf(plan),
      question: AppStrings.earlier_payment_not_checked,
      isWanted,
      look: async ({ order_id }) => {
        const outcome = outcomeOf(await askForOrder(order_id, { isNewUser }));
        if (outcome === 'successful') return { found: order_id };
        if (outcome === 'pending') return 'unclear';
        await ordersInDoubt.end(order_id);
        return 'absent';
      },
    });
    if (settled?.status !== STATUS.SUCCESS) return settled;
    const isPaidAgain = isWanted() && (await askEmployer(AppStrings.earlier_payment_arrived, screenKey));
    // Who leaves before the answer or during the question is told the next time.
    if (isWanted()) await ordersInDoubt.end(settled.data);
    return isPaidAgain ? undefined : settled;
  },
};

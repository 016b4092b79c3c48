import { ageOf, type Doubt, doubts } from '@/api/doubts';
import { type Id, isSameId } from '@/api/endpoint';
import { settleDoubts } from '@/api/sendOnce';
import { failed, STATUS, success } from '@/core/ApiResult';
import { navigation } from '@/core/navigation/navigation';
import { showWait } from '@/core/navigation/showWait';
import { askEmployer, withdrawQuestions } from '@/core/question';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { AppStrings } from '@/core/strings/AppStrings';
import { createQueue } from '@/platform/queue';
import { withTimeLimit } from '@/platform/withTimeLimit';
import type { CheckoutPlan } from './CheckoutPlan';
import { askForOrder, outcomeOf } from './orderStatus';

/** Names a plan in its doubts. The price isn't part of the name, since it may have changed by the next attempt. */
const aboutOf = ({ offerId, pricingId = offerId }: CheckoutPlan) => `payment for ${pricingId}`;

interface Order {
  /** Missing for a payment in the web checkout that hasn't led back to the app yet. */
  order_id?: Id;
  /** Whether the home has told the employer that the order is paid. */
  isTold?: boolean;
}

const orderIn = ({ content }: Doubt) => content as Order | null;

const doubtsAbout = async (order_id: Id): Promise<Doubt[]> =>
  (await doubts.of()).filter((doubt) => isSameId(orderIn(doubt)?.order_id, order_id));

/** Age (ms) at which an order is no longer in doubt. By then, the employer has seen whether it was paid. */
const MAX_AGE = 7 * 24 * 3_600_000;

/** Age (ms) up to which the home checks an order. A UPI payment may go through overnight. */
const MAX_CHECKED_AGE = 2 * 24 * 3_600_000;

/**
 * Time limit (ms) for the status of orders while the employer waits to see the plans. It is short, since the checkout
 * checks the orders of the chosen plan again.
 */
const CHECK_TIMEOUT = 3000;

/** Runs changes one after the other, so that `end` also finds an order whose `note` isn't finished yet. */
const inTurn = createQueue();

/**
 * The employer's orders whose payment has begun. An order stays in doubt until its payment has failed, or its status
 * page or the checkout has told that it has succeeded, but for a week at most. So nobody pays for the same plan twice
 * without knowing it. The web checkout creates its orders itself: until it has led back to the app, its payment stays in
 * doubt without an order, for an hour at most.
 */
export const ordersInDoubt = {
  has: async (plan: CheckoutPlan): Promise<boolean> => (await doubts.of(aboutOf(plan))).length > 0,

  /** Notes a payment. It replaces an earlier one for the same plan whose order isn't known. */
  note: (plan: CheckoutPlan, order_id?: Id): Promise<void> =>
    inTurn(async () => {
      const known = await doubts.of(aboutOf(plan));
      for (const doubt of known) if (!orderIn(doubt)?.order_id) await doubts.end(doubt);
      if (!order_id || !(await doubtsAbout(order_id)).length) await doubts.note(aboutOf(plan), { order_id });
    }),

  /** Ends the doubts about an order, and closes open questions about it. */
  end: (order_id: Id): Promise<void> =>
    inTurn(async () => {
      withdrawQuestions(String(order_id));
      for (const doubt of await doubtsAbout(order_id)) {
        withdrawQuestions(doubt.about);
        await doubts.end(doubt);
      }
    }),

  /**
   * Returns the orders of the last two days that have been paid, until `noteTold` is called for them. `isAwaited` says
   * that the employer waits for the result.
   */
  async findPaid(isAwaited = false): Promise<Id[]> {
    const open = (await doubts.of()).filter((doubt) => ageOf(doubt) < MAX_CHECKED_AGE && !orderIn(doubt)?.isTold);
    const orders = open.flatMap((doubt) => orderIn(doubt)?.order_id ?? []);
    if (!orders.length) return [];
    const checks = orders.map(async (order_id) => {
      const outcome = await whileSignedIn(askForOrder(order_id, {}).then(outcomeOf));
      if (outcome === 'failed') await ordersInDoubt.end(order_id);
      return outcome === 'successful' ? [order_id] : [];
    });
    const found = Promise.all(checks);
    return (await (isAwaited ? showWait(withTimeLimit(found, CHECK_TIMEOUT)).catch(() => []) : found)).flat();
  },

  /** Notes that the home has told that this order is paid. It stays in doubt, so that the checkout asks about it. */
  noteTold: (order_id: Id): Promise<void> =>
    inTurn(async () => {
      for (const doubt of await doubtsAbout(order_id)) doubts.change(doubt, { content: { order_id, isTold: true } });
    }),

  /**
   * Asks whether to pay again although this order may have been paid. After a "yes", the checkout doesn't ask again for
   * some minutes.
   */
  async decide(order_id: Id, plan?: CheckoutPlan, screenKey?: string): Promise<boolean> {
    const isWanted = await askEmployer(AppStrings.earlier_payment_not_checked, screenKey, String(order_id));
    if (isWanted && plan) await doubts.decide(aboutOf(plan));
    return isWanted;
  },

  /**
   * Checks the earlier orders of a plan before it is paid for, and asks the employer if one was paid or may have been.
   * Yields undefined if the payment can go on. If the employer declines, yields the id of the paid order if that is less
   * than an hour old, and otherwise a failure.
   */
  async settle(plan: CheckoutPlan, isWanted: () => boolean, isNewUser?: boolean) {
    const screenKey = navigation.screenInFront();
    for (const doubt of await doubts.of(aboutOf(plan))) if (ageOf(doubt) > MAX_AGE) await doubts.end(doubt);
    const settled = await settleDoubts<{ order_id: Id; isNew: boolean }, Order>({
      about: aboutOf(plan),
      question: AppStrings.earlier_payment_not_checked,
      screenKey,
      isWanted,
      look: async ({ order_id, isTold }, isNew) => {
        if (!order_id) return isNew ? 'unclear' : 'absent';
        const outcome = isTold ? 'successful' : outcomeOf(await askForOrder(order_id, { isNewUser }));
        if (outcome === 'successful') return { found: { order_id, isNew } };
        if (outcome === 'pending') return 'unclear';
        await ordersInDoubt.end(order_id);
        return 'absent';
      },
    });
    if (settled?.status !== STATUS.SUCCESS) return settled;
    const { order_id, isNew } = settled.data;
    const isPaidAgain = isWanted() && (await askEmployer(AppStrings.earlier_payment_arrived, screenKey));
    // The status page of an older payment would look as if something had been bought now.
    if (!isPaidAgain && !isNew) return failed('The employer has decided not to pay again', 'declined');
    // If the employer has left the page in the meantime, the order stays in doubt, and the next attempt asks again.
    if (isWanted()) await ordersInDoubt.end(order_id);
    return isPaidAgain ? undefined : success(order_id);
  },
};

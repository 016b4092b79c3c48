/*
 * Checks the questions that an employer gets before paying a second time for a plan. A test notes
 * an earlier payment, starts `settle` without awaiting it, answers the question and then looks at
 * the result; awaiting it first would hang, as `settle` waits for the answer. Undefined means that
 * the new payment may go on, `declined` that it stops, and a result with an order id in `data`
 * leads to the earlier order. Time passes by replacing `Date.now`.
 */
import { navigation } from '@/core/navigation/navigation';
import { question } from '@/core/question';
import { forgetAccountData } from '@/core/session/accountData';
import { createOrder, settleOrder } from '@marketplace/records/orders';
import { useMarketplace } from '@marketplace/testing';
import { answerQuestion } from '../../../jest/answerQuestion';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { checkoutPlanOf } from './CheckoutPlan';
import { ordersInDoubt } from './ordersInDoubt';

const marketplace = useMarketplace();

const pricedPlan = (offer_id: number) =>
  checkoutPlanOf({
    pgData: { payment_details: JSON.stringify({ amount: 499, offer_id, plan_name: `Plan ${offer_id}` }) },
  })!;
const plan = pricedPlan(77);
/**
 * Has the `offer_id` of `plan` but comes as a link's item, with a `plan_id` as well, so the two
 * must be recognised as the same plan.
 */
const planOfLink = checkoutPlanOf({ package_item: { plan_id: 31, offer_id: 77, plan_amount: 499, showMore: false } })!;

/**
 * Leaves an order whose outcome is still open, unless the test settles it.
 */
const beginPayment = async (bought = plan) => {
  const { id } = createOrder(marketplace.state, { userId: 4211, offerId: '77', amount: 499 });
  await ordersInDoubt.note(bought, id);
  return id;
};
const settle = (bought = plan) => ordersInDoubt.settle(bought, () => true);

beforeEach(() => {
  // Noted orders outlast `forgetAccountData`, as a test below relies on, so the storage is emptied
  // for each test.
  localStorage.clear();
  signInAs(4211);
});
// Also empties the set of paid orders that `orderStatus.ts` keeps in memory.
afterEach(forgetAccountData);

it('asks once about each earlier order of the same plan, even if a link has opened the plan', async () => {
  settleOrder(marketplace.state, await beginPayment(planOfLink), 'success');
  await beginPayment();
  // The paid order is asked about first, then the open one. After a "yes" to both, the plan opened
  // by a link raises no question.
  for (const words of ['earlier payment for this plan went through. Do', 'Please look at your bank account first.']) {
    const settled = settle();
    await waitFor(() => expect(question.get()?.text).toContain(words));
    await answerQuestion(true);
    expect(await settled).toBeUndefined();
  }
  expect(await settle(planOfLink)).toBeUndefined();
});

it.each([
  ['is not asked again for ten minutes', 9, false],
  ['is asked again later', 11, true],
  ['is asked again if the clock was set back', -60, true],
])('after a "yes" to a second payment, the employer %s', async (_, minutes, isAsked) => {
  // The "yes" holds for ten minutes, so 9 is inside and 11 outside. At -60 the answer seems to lie
  // in the future, which must not count as recent.
  await beginPayment();
  const first = settle();
  await answerQuestion(true);
  expect(await first).toBeUndefined();
  // The spy still calls the real clock while its argument is computed, so the time stands at now
  // plus `minutes`.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + minutes * 60_000);
  const next = settle();
  if (isAsked) await answerQuestion(false);
  expect(await next).toEqual(isAsked ? expect.objectContaining({ kind: 'declined' }) : undefined);
  clock.mockRestore();
});

it('asks again if the earlier payment goes through while the employer looks at the bank account', async () => {
  const order_id = await beginPayment();
  const settled = settle();
  await waitFor(() => expect(question.get()?.text).toContain('Please look at your bank account first.'));
  // The order is paid while the question is open, so the "yes" was given to outdated facts. The
  // status has to be checked again after the answer.
  settleOrder(marketplace.state, order_id, 'success');
  await answerQuestion(true);
  await waitFor(() => expect(question.get()?.text).toContain('earlier payment for this plan went through.'));
  await answerQuestion(false);
  expect(await settled).toMatchObject({ data: order_id });
});

it('still asks about an order after the home has told that it is paid, without checking it again', async () => {
  const order_id = await beginPayment();
  settleOrder(marketplace.state, order_id, 'success');
  expect(await ordersInDoubt.findPaid()).toEqual([order_id]);
  await ordersInDoubt.noteTold(order_id);
  // As after a restart: another request for the status would log the payment to the analytics again.
  forgetAccountData();
  // The employer has been told, so the home has nothing new to say, but `settle` still has to ask.
  expect(await ordersInDoubt.findPaid()).toEqual([]);
  const settled = settle();
  await waitFor(() => expect(question.get()?.text).toContain('earlier payment for this plan went through.'));
  await answerQuestion(true);
  expect(await settled).toBeUndefined();
  // The one request is that of the first `findPaid`. The memory was cleared since, so the outcome
  // must have been stored with the note.
  expect(marketplace.requests.filter(({ path }) => path.includes('/get-payment-status/'))).toHaveLength(1);
});

it('asks about an older payment at each attempt for a week, and shows its page only within the first hour', async () => {
  const order_id = await beginPayment();
  settleOrder(marketplace.state, order_id, 'success');
  const clock = jest.spyOn(Date, 'now');
  const begin = Date.now();
  // A week has 168 hours, so 167 is just inside. The repeated 2 shows that a "no" doesn't silence
  // the question, and 0.9 lies within the hour in which the order's page is shown.
  for (const hours of [167, 2, 2, 0.9]) {
    clock.mockReturnValue(begin + hours * 3_600_000);
    const settled = settle();
    await answerQuestion(false);
    expect(await settled).toMatchObject(hours < 1 ? { data: order_id } : { kind: 'declined' });
  }
  // Noted while the clock stands at 0.9 hours, so eight days after `begin` this open order is
  // older than a week too.
  await beginPayment();
  clock.mockReturnValue(begin + 8 * 24 * 3_600_000);
  expect(await settle()).toBeUndefined();
  clock.mockRestore();
});

it('asks for an hour about a payment on the web page, until that has led back to the app with its order', async () => {
  const other = pricedPlan(78);
  // No order id is known for a payment on the web page, so `findPaid` has nothing to check.
  await ordersInDoubt.note(plan);
  await ordersInDoubt.note(other);
  expect(await ordersInDoubt.findPaid()).toEqual([]);
  // After the "no" the question comes again, and the "yes" then lets the payment go on.
  for (const isWanted of [false, true]) {
    const settled = settle();
    await waitFor(() => expect(question.get()?.text).toContain('Please look at your bank account first.'));
    await answerQuestion(isWanted);
    expect(await settled).toEqual(isWanted ? undefined : expect.objectContaining({ kind: 'declined' }));
  }
  // The employer pays again.
  await ordersInDoubt.note(plan);
  // The "yes" was given moments ago, but it doesn't cover the payment noted since.
  const settled = settle();
  await answerQuestion(false);
  expect(await settled).toMatchObject({ kind: 'declined' });
  // An order of the same plan is now known and has failed, which also ends the doubt about the web
  // payments of this plan.
  settleOrder(marketplace.state, await beginPayment(), 'failure');
  expect(await settle()).toBeUndefined();

  expect(await ordersInDoubt.has(other)).toBe(true);
  // One millisecond more than an hour, so the note without an order has expired.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_001);
  expect(await settle(other)).toBeUndefined();
  clock.mockRestore();
});

it('closes only the question about the plan whose order has ended', async () => {
  const other = pricedPlan(78);
  const order_id = await beginPayment();
  await beginPayment(other);
  const screenInFront = jest.spyOn(navigation, 'screenInFront');
  // The screen in front changes before the second call, so `settle` must look at it before it
  // first waits. Otherwise both questions would belong to the last screen.
  const [settled, otherSettled] = [plan, other].map((bought) => {
    screenInFront.mockReturnValue(bought.planName);
    return settle(bought);
  });
  // Both questions have to be open before `end`, or it would have none to close.
  await waitFor(() => expect([plan, other].map(({ planName }) => question.get(planName))).not.toContain(null));
  await ordersInDoubt.end(order_id);
  expect(await settled).toMatchObject({ kind: 'declined' });
  // The question about the other plan is still open and can be answered as usual.
  await answerQuestion(true, other.planName);
  expect(await otherSettled).toBeUndefined();
});

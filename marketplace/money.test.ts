/*
 * Tests how money moves through the marketplace: unlocks that charge a wallet, and orders that
 * credit a wallet or extend a plan. Most tests go through `fetch` with encrypted requests and
 * answers, as a client would, and then read the balance or hires directly from
 * `marketplace.state`. Some create or settle orders by calling the record functions, which skips
 * the price check of the checkout. Expected totals build on the records that the marketplace
 * starts with, so a change to those records or to the plans can break them.
 */
import { Config } from '@/settings';
import { PayloadCodec } from '@/core/PayloadCodec';
import type { Employer } from './records/employers';
import { createOrder, settleOrder } from './records/orders';
import { plans } from './records/plans';
import { useMarketplace } from './testing';

const marketplace = useMarketplace();

/**
 * The token ends in the user id, as in the table test below. It has to belong to the employer that
 * `asha` returns, or the balance checks would watch the wrong wallet.
 */
const headers = { Authorization: 'Bearer tok-4211' };
/**
 * A function, so that the record is looked up at each use and not once when the module loads.
 */
const asha = () => marketplace.state.employers[0]!;

/**
 * For endpoints that answer with encrypted text. The checkout and the payment status answer with
 * plain JSON and are read without it.
 */
const decoded = async <T>(answer: Response) => PayloadCodec.getDecryptedData<T>(await answer.text());

/**
 * Unlocks candidates for job post 1001. The ids are encrypted first and the result is wrapped as
 * `data` in a JSON body.
 */
async function unlock(...candidates: number[]) {
  const data = PayloadCodec.getEncryptedData({ candidates, job_post_id: '1001' });
  const body = JSON.stringify({ data });
  return decoded<{ verification_status: string; candidate_details: { mobile_no: string }[] }>(
    await fetch(`${Config.VC_URL}candidate-unlock/`, { method: 'POST', headers, body }),
  );
}

/**
 * Sums the signed amounts of one employer's transactions, giving 0 if there are none. Charges have
 * to be negative for the sum to equal the balance.
 */
const historyOf = ({ userId }: Employer) =>
  marketplace.state.transactions
    .filter(({ employerId }) => employerId === userId)
    .reduce((sum, { amount }) => sum + amount, 0);

it('starts with wallets whose transactions add up to their balances', () => {
  for (const employer of marketplace.state.employers) expect(historyOf(employer)).toBe(employer.walletBalance);
});

it('charges once for each unlocked candidate, and refuses if the wallet has too little', async () => {
  const before = asha().walletBalance;
  const first = await unlock(30003);
  expect(first.candidate_details).toMatchObject([{ mobile_no: expect.stringMatching(/^\d{10}$/) }]);
  // The same candidate again: the balance must have dropped by 5 in total, not by 10.
  await unlock(30003);
  expect(asha().walletBalance).toBe(before - 5);

  // One less than the price of an unlock. The candidate must be a new one, because a repeated
  // unlock costs nothing and would not be refused.
  asha().walletBalance = 4;
  expect(await unlock(30007)).toMatchObject({ verification_status: 'wallet_balance_low', candidate_details: [] });
  expect(asha().walletBalance).toBe(4);
});

describe('an order', () => {
  interface Plans {
    plans_config: { wallet: { skus: { offer_id: number; pg_data: { payment_details: string } }[] } };
  }

  // Orders the first wallet plan as the app would: reads its payment details, encrypts them and
  // sends them to the checkout. Fields in `change` replace those of the plan, so a test can order
  // something else or tamper with the price.
  async function order(change: object = {}) {
    const plans = await decoded<Plans>(await fetch(`${Config.PAYMENT_API_URL}plans/v2/`, { headers }));
    const { payment_details } = plans.plans_config.wallet.skus[0]!.pg_data;
    const request = { payment_details: JSON.stringify({ ...JSON.parse(payment_details), ...change }) };
    const query = encodeURIComponent(PayloadCodec.getEncryptedData(request));
    const answer = await fetch(`${Config.API_PAYMENT_URL}/pg/api/checkout/v2/?o=${query}`, { headers });
    return (await answer.json()) as { order_id: string; error?: string };
  }

  const settle = (id: string, status: string) =>
    fetch(`${Config.API_URL}local/orders/${id}`, { method: 'POST', body: JSON.stringify({ status }) });

  it('credits the wallet once, even if the payment is reported twice', async () => {
    const before = asha().walletBalance;
    const { order_id } = await order();
    await settle(order_id, 'success');
    await settle(order_id, 'success');
    // The first wallet plan credits 600. Counting both reports would give `before + 1200`.
    expect(asha().walletBalance).toBe(before + 600);
    const status = await fetch(`${Config.ACCOUNT_MS}payment-status-realtime/?order_id=${order_id}`, { headers });
    expect(await status.json()).toEqual({ status: 'success' });
  });

  it('of a hired plan is priced by the number of hires', async () => {
    const priceOf = async (hired_requirements: number | null) => {
      const data = encodeURIComponent(PayloadCodec.getEncryptedData({ offer_id: 31, hired_requirements }));
      const answer = await fetch(`${Config.PAYMENT_API_URL}plans/hired-details/?data=${data}`, { headers });
      return decoded<{ mac: string; plan_amount: number }>(answer);
    };
    // One hire costs 2000, while null asks for the plan's usual number of hires at 5999.
    const [one, usual] = [await priceOf(1), await priceOf(null)];
    expect([one.plan_amount, usual.plan_amount]).toEqual([2000, 5999]);

    // The `mac` belongs to the quoted price, so offer, amount and `mac` are replaced together. The
    // last test changes the amount alone and is refused.
    const { order_id } = await order({ offer_id: 31, amount: one.plan_amount, mac: one.mac });
    await settle(order_id, 'success');
    expect(asha().hires).toBe(1);
  });

  it('of a corporate plan or a top-up adds its unlocks, live job posts and days', async () => {
    // Creates the order directly with an amount of 1, since what a plan adds depends on the offer
    // and not on the amount paid.
    const buy = (offerId: string) => {
      const { id } = createOrder(marketplace.state, { userId: 4211, offerId, amount: 1 });
      return settle(id, 'success');
    };
    const account = async () => {
      const answer = await fetch(`${Config.PAYMENT_API_URL}employer-configuration/`, { headers });
      const { employer_configuration, ...rest } = await decoded<Record<string, Record<string, unknown>>>(answer);
      const { unlock_limit, no_of_jobs_live_limit, corporate_expiry_days } = employer_configuration!;
      expect(rest).toMatchObject({ employer_type: 'corporate' });
      // A corporate account has no price per unlock.
      expect(rest).not.toHaveProperty('per_unlock_charges');
      return [unlock_limit, no_of_jobs_live_limit, corporate_expiry_days];
    };
    await buy('22');
    expect(await account()).toEqual([1500, 20, 180]);
    // The top-up adds 100 unlocks and 2 live job posts but no days: 1500 + 100 = 1600 and 20 + 2 =
    // 22.
    await buy('top-up-2-100');
    expect(await account()).toEqual([1600, 22, 180]);
    // A second corporate plan extends the first: 1600 + 500 = 2100 unlocks and 180 + 90 = 270
    // days, with the limit of live job posts unchanged.
    await buy('21');
    expect(await account()).toEqual([2100, 22, 270]);
  });

  // Each row holds a title, the user id, the offer bought, and the expected employer type, hires
  // and plan name. A running corporate plan keeps both the type and the name whatever is bought
  // beside it, whereas an expired one gives way to the new plan.
  it.each([
    ['a wallet plan beside a hired plan', 4215, 7, ['wallet', 3, 'Starter']],
    ['a corporate plan beside a hired plan', 4215, 21, ['corporate', 3, 'Corporate 50']],
    ['a second hired plan', 4215, 31, ['wallet', 6, 'Hire 3']],
    ['a hired plan beside a corporate plan', 4213, 31, ['corporate', 3, 'Corporate 100']],
    ['a wallet plan beside a corporate plan', 4213, 7, ['corporate', 0, 'Corporate 100']],
    ['a hired plan after an expired corporate plan', 4214, 31, ['wallet', 3, 'Hire 3']],
  ])('adds %s', async (_, userId, offerId, account) => {
    const { price } = plans.find((plan) => plan.offerId === offerId)!;
    const { id } = createOrder(marketplace.state, { userId, offerId: String(offerId), amount: price });
    settleOrder(marketplace.state, id, 'success');
    const read = async (path: string) =>
      decoded<Record<string, unknown>>(
        await fetch(`${Config.PAYMENT_API_URL}employer-configuration/${path}`, {
          headers: { Authorization: `Bearer tok-${userId}` },
        }),
      );
    const { employer_type, hired_requirements, is_hired_plan_bought, per_unlock_charges } = await read('');
    const { last_purchased_plan_name } = await read('extra');
    expect([employer_type, hired_requirements, last_purchased_plan_name]).toEqual(account);
    // The flag must agree with the number of hires, so it is false only in the row that expects 0.
    expect([is_hired_plan_bought, per_unlock_charges]).toEqual([account[1] !== 0, undefined]);
  });

  it('is refused if the price was changed', async () => {
    expect(await order({ amount: 1 })).toEqual({ error: 'This price is no longer valid' });
  });
});

/*
 * Answers questions about plans and top-ups from one plan list, in two formats: grouped by
 * category at `/plans/v2` and flat at `/plans`. Both take the payment fields from the same helper,
 * so a plan has the same amount and mac in either. The mac is computed from the offer id and the
 * amount, so a route that arrives at another amount has to compute a new one. No handler here
 * assigns to the employer or the marketplace.
 */
import { Hono } from 'hono';
import { inRupees } from '@/core/utility/amounts';
import { respondEncoded, queryData, type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import type { Employer } from '../records/employers';
import { currentOffers } from '../records/offers';
import { topUpId } from '../records/orders';
import { GST_PERCENT, macOf, type Plan, plans, priceFor } from '../records/plans';
import { SUPPORT } from '../records/supportDesk';

/** Prices (₹) in a top-up. */
const JOB_POST_PRICE = 500;
const UNLOCK_PRICE = 4;

/**
 * Payment fields shared by both plan formats. The amount is the current price, not `oldPrice`, and
 * the mac is computed from that same price, so the two have to change together.
 */
const detailsOf = (plan: Plan, { userId }: Employer) => ({
  amount: plan.price,
  plan_name: plan.name,
  offer_id: plan.offerId,
  mac: macOf(plan.offerId, plan.price),
  refund_banner_enabled: true,
  user_id: userId,
});

/** A plan in the format of the pricing page. */
const skuOf = (plan: Plan, employer: Employer) => ({
  offer_id: plan.offerId,
  gst_percent: GST_PERCENT,
  pg_data: { payment_details: JSON.stringify(detailsOf(plan, employer)), payment_category: plan.category },
  amount: plan.oldPrice ?? plan.price,
  discounted_amount: plan.oldPrice && plan.price,
  show_strike_off: Boolean(plan.oldPrice),
  offer_text: plan.oldPrice ? `Save ${inRupees(plan.oldPrice - plan.price)}` : '',
  is_selected: Boolean(plan.isPreferred),
  cta: {
    title: inRupees(plan.price),
    subtitle: `${plan.days} days`,
    heading: 'Choose a plan',
    heading_label: plan.name,
  },
  plan_info: `Valid for ${plan.days} days`,
  number_of_benefits_display: { mobilewebsite: 3 },
  features: {
    benefits: { points: plan.benefits, icons: [] },
    preferred: Boolean(plan.isPreferred),
    plan_name: plan.name,
    plan_name_postfix: '',
    description_1: plan.benefits[0],
    extra_database_unlock_count: plan.extraUnlocks,
  },
  plan_amount_credit: plan.credit,
  days_validity: plan.days,
  database_unlock_count: plan.unlocks,
  no_of_job_live_simultaneously: plan.liveJobs,
  validity: plan.days,
});

/**
 * Texts of one group on the pricing page. `category` has to equal the value in the plans, because
 * `plansOf` picks the plans of a group by it.
 */
interface Category {
  category: Plan['category'];
  title: string;
  tip: string;
  description: string;
  tag: string;
}

/**
 * The order here is the order of the groups in the answer.
 */
const categories: Category[] = [
  {
    category: 'wallet',
    title: 'Wallet plans',
    tip: 'Pay as you go',
    description: 'Pay only for the candidates you talk to',
    tag: 'For a few jobs a year',
  },
  {
    category: 'corporate',
    title: 'Corporate plans',
    tip: 'One price for everything',
    description: 'For companies that always hire',
    tag: 'For teams',
  },
];

/**
 * Builds an object with one key for each offered category. An employer of the corporate kind gets
 * just the `corporate` key, so a client can't rely on `wallet` being there.
 */
function plansOf(employer: Employer, origin: string) {
  const picture = (name: string) => `${origin}/employer/assets/img/${name}`;
  // While a corporate plan runs, nothing is charged to the wallet, so wallet plans aren't offered.
  const offered = categories.filter(({ category }) => category !== 'wallet' || employer.kind !== 'corporate');
  // In each sku, a plan with price 3000 and `oldPrice` 4000 shows 4000 as the amount, 3000 as the
  // discounted amount and a saving of 1000. Without an `oldPrice`, the amount is 3000 and nothing
  // is struck off.
  const described = offered.map(({ category, title, tip, description, tag }) => [
    category,
    {
      skus: plans.filter((plan) => plan.category === category).map((plan) => skuOf(plan, employer)),
      preferred_plan_text: 'Most popular',
      payment_category: category,
      plan_title: title,
      plan_icon_url: picture(category === 'wallet' ? 'wallet.png' : 'bank.png'),
      plan_tip: { description: tip, icon_url: picture('bulb.svg') },
      plan_description: description,
      sku_category_tags: [{ icon: picture('check.svg'), text: tag }],
      is_recommended: category === 'wallet',
      cta_text: 'Buy now',
    },
  ]);
  return Object.fromEntries(described) as object;
}

/** A plan in the format of the older plan list, which the checkout and links to a plan use. */
const packageOf = (plan: Plan, employer: Employer) => ({
  ...detailsOf(plan, employer),
  plan_id: plan.offerId,
  plan_amount: plan.price,
  payment_category: plan.category,
  days_validity: plan.days,
  count: plan.hires,
  features: { app_v1: plan.benefits },
});

/**
 * Has no amount or mac, so it can be shown but not paid for. It is marked as not eligible for
 * everyone.
 */
const freePlan = {
  offer_id: 1,
  plan_name: 'Free',
  features: { app_v1: ['1 live job post'] },
  free_plan_eligible: false,
  free_plan_eligible_message: 'Already used',
};

export const planService = (marketplace: Marketplace) =>
  new Hono<SignedIn>()
    .use(requireSignIn(marketplace))
    .get('/plans', (c) => {
      const { extra_offer_banner_text, ...offers } = currentOffers();
      // The free plan comes last, after the paid ones in the order of the plan list.
      const plan_amount_shown = [...plans.map((plan) => packageOf(plan, c.get('employer'))), freePlan];
      return respondEncoded(c, {
        recharge_config: { ...offers, extra_offer_banner_text, gst_percent: GST_PERCENT, plan_amount_shown },
      });
    })
    .get('/plans/v2', (c) => {
      // The pictures get the origin of this request, so their URLs point at the host that the
      // client used.
      const employer = c.get('employer');
      return respondEncoded(c, {
        ...currentOffers(),
        plans_config: plansOf(employer, new URL(c.req.url).origin),
        contact_support_numbers: [SUPPORT.phone],
      });
    })
    .get('/plans/hired-details', (c) => {
      // The parameters come together in the query parameter `data`. The offer id may be text or a
      // number there, hence the conversion before the comparison below.
      const { offer_id, hired_requirements } = queryData<{ offer_id: unknown; hired_requirements: number | null }>(
        c,
        'data',
      );
      const plan = plans.find(({ offerId }) => offerId === Number(offer_id));
      if (!plan) return c.json({ error: 'There is no such plan' });
      // Null and 0 both mean that no number of hires was chosen, and then the plain price applies.
      const plan_amount = hired_requirements ? priceFor(plan, hired_requirements) : plan.price;
      // The mac has to be computed from the amount for this number of hires. The one from the plan
      // list belongs to `plan.price`.
      return respondEncoded(c, { mac: macOf(plan.offerId, plan_amount), plan_amount });
    })
    .get('/top-up/base-config', (c) =>
      c.json({
        data: {
          top_up_applicable: c.get('employer').kind === 'corporate',
          per_jp_price: JOB_POST_PRICE,
          max_jp_allowed_per_top_up: 10,
          per_db_price: UNLOCK_PRICE,
          max_db_allowed_per_top_up: 500,
          valid_till: c.get('employer').planEndsAt?.toISOString(),
        },
      }),
    )
    .post('/top-up/create-order-config', async (c) => {
      const { jp_unit_count, db_unit_count } = await c.req.json<{ jp_unit_count: number; db_unit_count: number }>();
      // For example, 2 job posts and 50 unlocks cost 2 × 500 + 50 × 4 = 1200.
      const amount = jp_unit_count * JOB_POST_PRICE + db_unit_count * UNLOCK_PRICE;
      // The id is derived from both counts, and the mac from the id and the amount, so neither can
      // be reused for another top-up.
      const offer_id = topUpId(jp_unit_count, db_unit_count);
      const mac = macOf(offer_id, amount);
      return respondEncoded(c, {
        amount,
        plan_name: 'Top-up',
        offer_id,
        mac,
        plan_mac: mac,
        refund_banner_enabled: false,
        user_id: c.get('employer').userId,
        gst_percent: GST_PERCENT,
        payment_category: 'top_up',
      });
    });

import { DAY } from './dates';
import type { Employer } from './employers';
import { type Plan, plans } from './plans';
import { jobPostsOf, reviewIfVisible } from './reviews';
import type { State } from './state';
import { purchaseOf } from './transactions';

export interface Order {
  id: string;
  userId: number;
  offerId: string;
  amount: number;
  status: 'pending' | 'success' | 'failure';
}

const TOP_UP_ID = /^top-up-(\d+)-(\d+)$/;

/** The offer id of a top-up. It holds the purchased quantities, because no plan describes them. */
export const topUpId = (jobPosts: number, unlocks: number): string => `top-up-${jobPosts}-${unlocks}`;

export function createOrder(state: State, order: Omit<Order, 'id' | 'status'>): Order {
  const created: Order = { ...order, id: `ZN${2001 + state.orders.length}`, status: 'pending' };
  state.orders.push(created);
  return created;
}

/** Extends the running corporate plan, or starts a new one. */
function deliverCorporate(employer: Employer, { days, liveJobs = 0, unlocks = 0 }: Plan): void {
  const isRunning = employer.kind === 'corporate';
  if (!isRunning) Object.assign(employer, { liveLimit: 0, unlocked: 0, unlockLimit: 0 });
  employer.liveLimit = Math.max(employer.liveLimit, liveJobs);
  employer.unlockLimit += unlocks;
  const begin = (isRunning && employer.planEndsAt) || new Date();
  employer.kind = 'corporate';
  employer.planEndsAt = new Date(begin.getTime() + days * DAY);
}

function deliver(state: State, employer: Employer, order: Order): void {
  const [, jobPosts, unlocks] = TOP_UP_ID.exec(order.offerId) ?? [];
  const plan = plans.find(({ offerId }) => String(offerId) === order.offerId);
  if (jobPosts && unlocks) {
    employer.liveLimit += Number(jobPosts);
    employer.unlockLimit += Number(unlocks);
  }
  if (plan) {
    if (plan.category === 'corporate') deliverCorporate(employer, plan);
    else if (employer.kind === 'corporate_expired') employer.kind = 'wallet';
    // The app shows this name next to the limits of a running corporate plan, so it has to stay the name of that plan.
    if (plan.category === 'corporate' || employer.kind !== 'corporate') employer.lastPlan = plan.name;
    // The number of hires isn't part of an order, but follows from its price.
    if (plan.hires) employer.hires = (employer.hires ?? 0) + Math.round((order.amount * plan.hires) / plan.price);
    employer.walletBalance += plan.credit ?? 0;
    employer.boostsLeft += plan.boosts ?? 0;
    delete employer.trial;
    for (const job of state.jobPosts.filter((one) => one.employerId === employer.userId && one.waitsForPlan)) {
      job.waitsForPlan = false;
      reviewIfVisible(state, job);
    }
  }
  state.transactions.unshift(purchaseOf(order, plan));
}

/** Sets the outcome of a payment, and delivers a paid order. Repeated calls for the same order have no effect. */
export function settleOrder(state: State, id: string, status: 'success' | 'failure'): Order | undefined {
  const order = state.orders.find((known) => known.id === id);
  const employer = state.employers.find(({ userId }) => userId === order?.userId);
  if (!order || !employer || order.status !== 'pending') return order;
  order.status = status;
  if (status === 'success') {
    // Calls that came during a free trial are free. Without one, the new plan has to decide on the pending reviews.
    if (employer.trial) jobPostsOf(state, employer);
    employer.paymentCount += 1;
    deliver(state, employer, order);
  }
  return order;
}

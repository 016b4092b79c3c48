import type { Employer } from './employers';
import { plans } from './plans';
import type { State } from './state';

export interface Order {
  id: string;
  userId: number;
  offerId: string;
  amount: number;
  status: 'pending' | 'success' | 'failure';
}

const TOP_UP = /^top-up-(\d+)-(\d+)$/;

export const topUpId = (jobPosts: number, unlocks: number): string => `top-up-${jobPosts}-${unlocks}`;

export function createOrder(state: State, order: Omit<Order, 'id' | 'status'>): Order {
  const created: Order = { ...order, id: `ZN${2001 + state.orders.length}`, status: 'pending' };
  state.orders.push(created);
  return created;
}

function deliver(state: State, employer: Employer, order: Order): void {
  const [, jobPosts, unlocks] = TOP_UP.exec(order.offerId) ?? [];
  if (jobPosts && unlocks) {
    employer.liveLimit += Number(jobPosts);
    employer.unlocked = Math.max(employer.unlocked - Number(unlocks), 0);
    return;
  }
  const plan = plans.find(({ offerId }) => String(offerId) === order.offerId);
  if (!plan) return;
  delete employer.trial;
  employer.kind = plan.category;
  employer.lastPlan = plan.name;
  if (plan.liveJobs) employer.liveLimit = plan.liveJobs;
  // The price tells for how many people.
  if (plan.hires) employer.hires = Math.round((order.amount * plan.hires) / plan.price);
  if (!plan.credit) return;
  employer.walletBalance += plan.credit;
  state.transactions.unshift({
    employerId: employer.userId,
    date: new Date(),
    type: 'Wallet Recharge',
    details: '',
    amount: plan.credit,
    orderId: order.id,
    price: order.amount,
  });
}

/** Ends a payment; a paid order delivers what was bought, once. */
export function settleOrder(state: State, id: string, status: 'success' | 'failure'): Order | undefined {
  const order = state.orders.find((known) => known.id === id);
  const employer = state.employers.find(({ userId }) => userId === order?.userId);
  if (!order || !employer || order.status !== 'pending') return order;
  order.status = status;
  if (status === 'success') {
    employer.payments += 1;
    deliver(state, employer, order);
  }
  return order;
}

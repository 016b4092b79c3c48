import { createHmac, randomUUID } from 'node:crypto';

export interface Plan {
  offerId: number;
  category: 'wallet' | 'corporate' | 'hired';
  name: string;
  /** Price in rupees, without tax. */
  price: number;
  oldPrice?: number;
  days: number;
  /** Rupees that a wallet plan adds to the balance: 20% more than its price, as advertised in the offers. */
  credit?: number;
  unlocks?: number;
  /** Part of `unlocks` that is advertised as extra. */
  extraUnlocks?: number;
  liveJobs?: number;
  boosts?: number;
  /** Number of people that the marketplace hires for the employer. */
  hires?: number;
  benefits: string[];
  isPreferred?: boolean;
}

export const GST_PERCENT = 18;

export const plans: Plan[] = [
  {
    offerId: 7,
    category: 'wallet',
    name: 'Starter',
    price: 499,
    days: 30,
    credit: 600,
    benefits: ['120 unlocks', 'Calls from candidates nearby', 'Phone support'],
  },
  {
    offerId: 9,
    category: 'wallet',
    name: 'Popular',
    price: 999,
    oldPrice: 1200,
    days: 60,
    credit: 1200,
    boosts: 2,
    isPreferred: true,
    benefits: ['240 unlocks', 'Calls from candidates nearby', '2 boosts', 'Phone support'],
  },
  {
    offerId: 11,
    category: 'wallet',
    name: 'Gold',
    price: 2499,
    days: 90,
    credit: 3000,
    boosts: 5,
    benefits: ['600 unlocks', 'Calls from candidates nearby', '5 boosts', 'Phone support'],
  },
  {
    offerId: 21,
    category: 'corporate',
    name: 'Corporate 50',
    price: 7999,
    days: 90,
    unlocks: 500,
    liveJobs: 5,
    benefits: ['5 live job posts', '500 unlocks', 'Your own manager'],
  },
  {
    offerId: 22,
    category: 'corporate',
    name: 'Corporate 100',
    price: 14_999,
    oldPrice: 17_999,
    days: 180,
    unlocks: 1500,
    extraUnlocks: 300,
    liveJobs: 20,
    isPreferred: true,
    benefits: ['20 live job posts', '1,500 unlocks', 'Your own manager'],
  },
  {
    offerId: 31,
    category: 'hired',
    name: 'Hire 3',
    price: 5999,
    days: 30,
    hires: 3,
    benefits: ['We find 3 people for you', 'Pay once'],
  },
];

/** Price of a hired plan for another number of hires. */
export const priceFor = (plan: Plan, hires: number): number => Math.round((plan.price * hires) / (plan.hires ?? 1));

const signingKey = randomUUID();

/** Signs an offer with its price. An order has to include the signature, so that nobody can change the price. */
export const macOf = (offerId: unknown, amount: unknown): string =>
  createHmac('sha256', signingKey)
    .update(`${String(offerId)}:${String(amount)}`)
    .digest('hex')
    .slice(0, 32);

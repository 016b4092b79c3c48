import { activeDaysAgo, callersOf } from './audience';
import { DAY, daysFromNow } from './dates';
import type { Employer } from './employers';
import type { JobPost } from './jobPosts';
import { type Plan, plans } from './plans';
import type { State } from './state';

/** An entry of the wallet history. */
export interface Transaction {
  employerId: number;
  date: Date;
  type: string;
  details: string;
  /** Change of the balance in rupees. 0 for plans that don't add to the wallet. */
  amount: number;
  orderId?: string;
  /** Price of the order in rupees, without tax. */
  price?: number;
  /** Expiry of the bonus, the part of `amount` that exceeds `price`. */
  bonusEndsAt?: Date;
}

export function charge(
  { transactions }: State,
  employer: Employer,
  amount: number,
  entry: Pick<Transaction, 'type' | 'details'>,
): void {
  employer.walletBalance -= amount;
  transactions.unshift({ ...entry, employerId: employer.userId, date: new Date(), amount: -amount });
}

/** The remaining bonus of the last recharge, with its expiry. */
export function bonusOf({ transactions }: State, { userId, walletBalance }: Employer) {
  const {
    amount = 0,
    price = 0,
    bonusEndsAt,
  } = transactions.find((one) => one.employerId === userId && one.bonusEndsAt) ?? {};
  const bonus = Math.min(amount - price, walletBalance);
  return bonusEndsAt && bonus > 0 ? { amount: bonus, endsAt: bonusEndsAt } : undefined;
}

const withJobTitle = (text: string, { form }: JobPost) => `${text}|Job:${form.job_title}`;

export const unlockEntry = (name: string, job: JobPost) => ({
  type: 'Charged For DB Unlock',
  details: withJobTitle(name, job),
});
export const callEntry = (name: string, job: JobPost) => ({
  type: 'Charged For Candidate Response',
  details: withJobTitle(`Called by ${name}`, job),
});

/** The history entry of a paid order. An order without a plan is a top-up. */
export const purchaseOf = (
  order: { userId: number; id: string; amount: number },
  plan: Plan | undefined,
  date = new Date(),
): Transaction => ({
  employerId: order.userId,
  date,
  type: plan?.credit ? 'Wallet Recharge' : (plan?.name ?? 'Top-up'),
  details: '',
  amount: plan?.credit ?? 0,
  orderId: order.id,
  price: order.amount,
  ...(plan?.credit && { bonusEndsAt: new Date(date.getTime() + plan.days * DAY) }),
});

const purchases: [userId: number, plan: string, daysAgo: number][] = [
  [4217, 'Gold', 5],
  [4211, 'Starter', 8],
  [4215, 'Hire 3', 10],
  [4217, 'Gold', 35],
  [4213, 'Corporate 100', 60],
  [4217, 'Gold', 65],
  [4217, 'Gold', 95],
  [4214, 'Corporate 50', 102],
  [4213, 'Corporate 50', 150],
  [4214, 'Corporate 50', 192],
  [4213, 'Corporate 50', 240],
];

/** Wallet histories of the test employers, newest first. Each adds up to the employer's balance. */
export const seedTransactions = (jobPosts: JobPost[]): Transaction[] => {
  const calls = jobPosts
    .filter(({ employerId, isFree }) => employerId === 4211 && !isFree)
    .flatMap((job) => callersOf(job).map((person) => ({ job, person, days: activeDaysAgo(job, person) })))
    .sort((a, b) => a.days - b.days)
    .slice(0, 20);
  const entry = { date: daysFromNow(-7), details: '' };
  return [
    ...calls.map(({ job, person, days }, index) => ({
      ...callEntry(person.name, job),
      employerId: 4211,
      date: daysFromNow(-days - index / 50),
      amount: -12,
    })),
    { ...entry, employerId: 4211, type: 'Bonus Expired', amount: -110 },
    { ...entry, employerId: 4216, type: 'Welcome Bonus', amount: 40 },
    ...purchases.flatMap(([userId, name, daysAgo], index) => {
      const plan = plans.find((known) => known.name === name);
      const order = { userId, id: `ZN${1001 + index}`, amount: plan?.price ?? 0 };
      return purchaseOf(order, plan, daysFromNow(-daysAgo));
    }),
  ];
};

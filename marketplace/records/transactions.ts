import { activeDaysAgo, callersOf } from './audience';
import { DAY, daysFromNow } from './dates';
import type { Employer } from './employers';
import type { JobPost } from './jobPosts';
import { type Plan, plans } from './plans';
import type { State } from './state';

/** An entry of a wallet's history; what was taken is negative, and what was paid for a plan without a wallet is 0. */
export interface Transaction {
  employerId: number;
  date: Date;
  type: string;
  details: string;
  amount: number;
  orderId?: string;
  /** What the order cost, without tax. */
  price?: number;
  /** When what the wallet got beyond the price is lost. */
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

/** What is left of the bonus of the last recharge. */
export function bonusOf({ transactions }: State, { userId, walletBalance }: Employer) {
  const {
    amount = 0,
    price = 0,
    bonusEndsAt,
  } = transactions.find((one) => one.employerId === userId && one.bonusEndsAt) ?? {};
  const bonus = Math.min(amount - price, walletBalance);
  return bonusEndsAt && bonus > 0 ? { amount: bonus, endsAt: bonusEndsAt } : undefined;
}

const about = (text: string, { form }: JobPost) => `${text}|Job:${form.job_title}`;

export const unlockOf = (name: string, job: JobPost) => ({ type: 'Charged For DB Unlock', details: about(name, job) });
export const callOf = (name: string, job: JobPost) => ({
  type: 'Charged For Candidate Response',
  details: about(`Called by ${name}`, job),
});

/** What a paid order leaves in the history. Without a plan it was a top-up. */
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

const bought: [userId: number, plan: string, daysAgo: number][] = [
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

/** The histories of the test employers, the newest first. Each adds up to the balance; only the first one has had calls. */
export const seedTransactions = (jobPosts: JobPost[]): Transaction[] => {
  const calls = jobPosts
    .filter(({ employerId, isFree }) => employerId === 4211 && !isFree)
    .flatMap((job) => callersOf(job).map((person) => ({ job, person, days: activeDaysAgo(job, person) })))
    .sort((a, b) => a.days - b.days)
    .slice(0, 20);
  const entry = { date: daysFromNow(-7), details: '' };
  return [
    ...calls.map(({ job, person, days }, index) => ({
      ...callOf(person.name, job),
      employerId: 4211,
      date: daysFromNow(-days - index / 50),
      amount: -12,
    })),
    { ...entry, employerId: 4211, type: 'Bonus Expired', amount: -110 },
    { ...entry, employerId: 4216, type: 'Welcome Bonus', amount: 40 },
    ...bought.flatMap(([userId, name, daysAgo], index) => {
      const plan = plans.find((known) => known.name === name);
      const order = { userId, id: `ZN${1001 + index}`, amount: plan?.price ?? 0 };
      return purchaseOf(order, plan, daysFromNow(-daysAgo));
    }),
  ];
};

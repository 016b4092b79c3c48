import { activeDaysAgo, callersOf } from './audience';
import { daysFromNow } from './dates';
import type { Employer } from './employers';
import type { JobPost } from './jobPosts';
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

/** The history of the first test employer, the newest first: a recharge, then calls over some days. It adds up to the balance. */
export const seedTransactions = (jobPosts: JobPost[]): Transaction[] => {
  const calls = jobPosts
    .filter(({ employerId, isFree }) => employerId === 4211 && !isFree)
    .flatMap((job) => callersOf(job).map((person) => ({ job, person, days: activeDaysAgo(job, person) })))
    .sort((a, b) => a.days - b.days)
    .slice(0, 20);
  return [
    ...calls.map(({ job, person, days }, index) => ({
      ...callOf(person.name, job),
      employerId: 4211,
      date: daysFromNow(-days - index / 50),
      amount: -12,
    })),
    { employerId: 4211, date: daysFromNow(-7), type: 'Bonus Expired', details: '', amount: -110 },
    {
      employerId: 4211,
      date: daysFromNow(-8),
      type: 'Wallet Recharge',
      details: '',
      amount: 600,
      orderId: 'ZN1001',
      price: 499,
      bonusEndsAt: daysFromNow(22),
    },
  ];
};

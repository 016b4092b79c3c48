import { daysFromNow } from './dates';
import type { Employer } from './employers';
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

const charges = [
  ['Charged For Candidate Response', 'Called by Amit Sharma', -12],
  ['Charged For DB Unlock', 'Priya Patil', -5],
] as const;

/** The history of the first test employer, the newest first: a recharge, then charges over some days. It adds up to the balance. */
export const seedTransactions = (): Transaction[] => [
  ...Array.from({ length: 20 }, (_, index): Transaction => {
    const [type, details, amount] = charges[index % 2 ? 1 : 0];
    return { employerId: 4211, date: daysFromNow(-index / 3), type, details: `${details}|Job:Sales Executive`, amount };
  }),
  { employerId: 4211, date: daysFromNow(-7), type: 'Bonus Expired', details: '', amount: -180 },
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

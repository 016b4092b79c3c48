import { daysFromNow } from './dates';

/** An entry of a wallet's history; what was taken is negative. */
export interface Transaction {
  employerId: number;
  date: Date;
  type: string;
  details: string;
  amount: number;
  orderId?: string;
  /** What the order cost, without tax. */
  price?: number;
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
  },
];

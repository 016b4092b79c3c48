import { localDay } from './dates';
import { people } from './people';

export interface LedgerCustomer {
  id: number;
  employerId: number;
  name: string;
  phone_no: string;
}

export interface LedgerEntry {
  id: number;
  customer_id: number;
  date: string;
  amount: number;
  description: string | null;
  /** 1 the employer got, 0 the employer gave */
  transaction_type: number;
}

/** The customers of the first test employer. */
export const seedCustomers = (): LedgerCustomer[] =>
  people.slice(220, 243).map(({ name, phone }, index) => ({
    id: index + 1,
    employerId: 4211,
    name,
    phone_no: phone,
  }));

/** Every third customer has paid, every third owes, the rest are even; the first has a long history. The newest first. */
export function seedLedger(): LedgerEntry[] {
  const entries = seedCustomers().flatMap(({ id }) => [
    ...(id % 3 === 1 ? [] : [{ customer_id: id, amount: 300, transaction_type: 0 }]),
    ...(id % 3 === 2 ? [] : [{ customer_id: id, amount: 300, transaction_type: 1 }]),
  ]);
  const history = Array.from({ length: 13 }, () => ({ customer_id: 1, amount: 50, transaction_type: 1 }));
  return [...history, ...entries].map((entry, index, { length }) => ({
    id: length - index,
    date: localDay(-index),
    description: index % 4 ? null : 'Rice, 5 kg',
    ...entry,
  }));
}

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
  /** 1: the employer received the money, 0: the employer gave it. */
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

/**
 * Sample entries, newest first. A third of the customers owe money, a third are owed money, and a third are even. The
 * first customer has enough entries for several pages.
 */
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

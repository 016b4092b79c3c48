/*
 * Keeps customers and money entries for each employer and sums them up. Entries carry no employer
 * themselves, only a customer id, so ownership is always resolved from the employer to the
 * customers and from them to the entries. Each request needs both the API key and a sign-in.
 */
import { Hono } from 'hono';
import { requireApiKey, type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import type { LedgerCustomer, LedgerEntry } from '../records/ledger';
import { nextIdOf } from '../records/nextIdOf';
import { pageOf } from './listPage';

/**
 * `Number` makes sure that amounts are added, not joined, if they are text. With no matching
 * entries the sum is 0.
 */
const sumOf = (entries: LedgerEntry[], type: number) =>
  entries
    .filter(({ transaction_type }) => transaction_type === type)
    .reduce((sum, { amount }) => sum + Number(amount), 0);

/**
 * Type 1 is money the employer received, type 0 is money the employer gave.
 */
const totalsOf = (entries: LedgerEntry[]) => ({
  total_amount_employer_got: sumOf(entries, 1),
  total_amount_employer_gave: sumOf(entries, 0),
});

/** The ledger service: the employer's customers, and the money given to and received from them. */
export function ledgerService(marketplace: Marketplace) {
  const customersOf = (userId: number) => marketplace.state.customers.filter(({ employerId }) => employerId === userId);
  const entriesOf = (customers: LedgerCustomer[]) => {
    const ids = new Set(customers.map(({ id }) => id));
    return marketplace.state.ledger.filter(({ customer_id }) => ids.has(customer_id));
  };

  return new Hono<SignedIn>()
    .use(requireApiKey, requireSignIn(marketplace))
    .get('/customer', (c) => {
      const all = customersOf(c.get('employer').userId);
      const sign = c.req.query('khata_balance');
      // Returns 1, 0 or -1. A customer who was given 500 and paid back 200 has the sign 1 and is
      // found by `khata_balance=1`.
      const owed = (customer: LedgerCustomer) => {
        const { total_amount_employer_gave, total_amount_employer_got } = totalsOf(entriesOf([customer]));
        return Math.sign(total_amount_employer_gave - total_amount_employer_got);
      };
      // The query value is text, so "0" counts as a filter too and selects settled customers.
      // Without the parameter all customers pass.
      const found = all.filter((customer) => !sign || owed(customer) === Number(sign));
      // `count` refers to the filtered customers, but the totals cover all customers of the
      // employer, whatever the filter or page.
      return c.json({ results: { ...pageOf(found, c.req.query()), count: found.length, ...totalsOf(entriesOf(all)) } });
    })
    .post('/customer', async (c) => {
      const { userId } = c.get('employer');
      const { customers } = marketplace.state;
      const success_data: LedgerCustomer[] = [];
      const failures: object[] = [];
      for (const { name, phone_no } of await c.req.json<{ name: string; phone_no: string }[]>()) {
        // The customers are looked up again in each round, so a phone number that occurs twice in
        // one request is added once and then reported as a failure. The rest of the batch still
        // goes through.
        const known = customersOf(userId).find((customer) => customer.phone_no === phone_no);
        if (known) {
          failures.push({
            name: known.name,
            error: { existing_customer_id: known.id, error: 'This customer is in your ledger already' },
          });
        } else {
          const customer = { id: nextIdOf(customers), employerId: userId, name, phone_no };
          customers.push(customer);
          success_data.push(customer);
        }
      }
      return c.json({ success_count: success_data.length, success_data, failures });
    })
    .get('/khata/transaction', (c) => {
      const customer = Number(c.req.query('customer'));
      // Without a customer in the query, `Number` gives NaN, which is falsy, so the entries of all
      // the employer's customers are shown. The id of another employer's customer gives an empty
      // list.
      const customers = customersOf(c.get('employer').userId).filter(({ id }) => !customer || id === customer);
      const entries = entriesOf(customers);
      return c.json({ results: { ...pageOf(entries, c.req.query()), ...totalsOf(entries) } });
    })
    .post('/khata/transaction', async (c) => {
      const { ledger } = marketplace.state;
      const own = new Set(customersOf(c.get('employer').userId).map(({ id }) => id));
      const requested = await c.req.json<({ customer_ids: number[] } & Omit<LedgerEntry, 'id' | 'customer_id'>)[]>();
      // Everything is checked before the first write, so a single foreign or unknown customer
      // rejects the whole request and leaves the ledger untouched. An entry with no customers at
      // all is rejected as well.
      if (!requested.every(({ customer_ids }) => customer_ids.length && customer_ids.every((id) => own.has(id)))) {
        return c.json({ error: 'There is no such customer' }, 400);
      }
      for (const { customer_ids, ...entry } of requested) {
        // An entry for two customers becomes two separate ledger entries. The id is computed anew
        // for each, because the ledger has grown since the last one, and it comes after the spread
        // so that the body can't set it.
        for (const customer_id of customer_ids) ledger.unshift({ ...entry, customer_id, id: nextIdOf(ledger) });
      }
      return c.json({});
    })
    .put('/khata/transaction/:id', async (c) => {
      // The search covers only entries of the employer's own customers, so another employer's
      // entry counts as not found.
      const entry = entriesOf(customersOf(c.get('employer').userId)).find(({ id }) => id === Number(c.req.param('id')));
      if (!entry) return c.json({ error: 'There is no such entry' }, 404);
      const { status, ...changes } = await c.req.json<Partial<LedgerEntry> & { status?: number }>();
      // Status 0 deletes the entry, and any other value, or none, means an edit; the status itself
      // is never saved. Deleting replaces the array, so code must read `state.ledger` afresh
      // instead of keeping a reference across requests.
      if (status === 0) marketplace.state.ledger = marketplace.state.ledger.filter((known) => known !== entry);
      else Object.assign(entry, changes);
      return c.json({});
    });
}

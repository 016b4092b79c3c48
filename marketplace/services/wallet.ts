import { Hono } from 'hono';
import { type SignedIn, signedIn } from '../answers';
import type { Marketplace } from '../marketplace';
import type { Transaction } from '../records/transactions';

const isWanted = (type: string, { amount }: Transaction) =>
  type === 'credit' ? amount > 0 : type === 'debit' ? amount < 0 : true;

/** The history of the wallet, at its path of the main API. */
export const walletService = (marketplace: Marketplace) =>
  new Hono<SignedIn>().get('/api/employerapp/v3/wallet/transactions', signedIn(marketplace), (c) => {
    const employer = c.get('employer');
    const { offset = '0', limit = '10', trx_type = 'both' } = c.req.query();
    const end = Number(offset) + Number(limit);
    const all = marketplace.state.transactions.filter(
      (transaction) => transaction.employerId === employer.userId && isWanted(trx_type, transaction),
    );
    return c.json({
      balance: { wallet_amount: employer.walletBalance },
      data: all.slice(Number(offset), end).map(({ date, type, details, amount, orderId }) => ({
        transaction_date: date.toISOString(),
        transaction_type: type,
        transaction_details: details,
        transaction_amount_display: `${amount < 0 ? '-' : '+'} ₹${Math.abs(amount)}`,
        invoice_url: orderId ? `${new URL(c.req.url).origin}/invoices/${orderId}` : '',
      })),
      next: end < all.length ? `?offset=${end}&limit=${limit}&trx_type=${trx_type}` : '',
    });
  });

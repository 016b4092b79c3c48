/*
 * Answers a signed-in employer's request for the wallet with the balance and one page of that
 * employer's own transactions. The type filter runs before the list is cut into pages, and the
 * link to the next page repeats trx_type, so following it continues the same filtered list.
 */
import { Hono } from 'hono';
import { inRupees } from '@/core/utility/amounts';
import { type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import type { Transaction } from '../records/transactions';
import { pageOf } from './listPage';

/**
 * Zero counts as a credit. A type other than "credit" or "debit", such as the default "both", lets
 * every transaction through.
 */
const matchesType = (type: string, { amount }: Transaction) =>
  type === 'credit' ? amount >= 0 : type === 'debit' ? amount < 0 : true;

export const walletService = (marketplace: Marketplace) =>
  new Hono<SignedIn>().get('/api/employerapp/v3/wallet/transactions', requireSignIn(marketplace), (c) => {
    const employer = c.get('employer');
    const { trx_type = 'both', ...paging } = c.req.query();
    const all = marketplace.state.transactions.filter(
      (transaction) => transaction.employerId === employer.userId && matchesType(trx_type, transaction),
    );
    const { result, next } = pageOf(all, paging);
    return c.json({
      balance: { wallet_amount: employer.walletBalance },
      data: result.map(({ date, type, details, amount, orderId, price }) => ({
        transaction_date: date.toISOString(),
        transaction_type: type,
        transaction_details: details,
        transaction_amount_display: amount
          ? `${amount < 0 ? '-' : '+'} ${inRupees(Math.abs(amount))}`
          : inRupees(price),
        invoice_url: orderId ? `${new URL(c.req.url).origin}/invoices/${orderId}` : '',
      })),
      next: next ? `?${next}&trx_type=${trx_type}` : '',
    });
  });

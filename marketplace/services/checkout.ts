import { Hono } from 'hono';
import { html } from 'hono/html';
import { inRupees } from '@/core/utility/amounts';
import { queryData, type SignedIn, signedIn, withAddresses } from '../answers';
import { page } from '../local/page';
import type { Marketplace } from '../marketplace';
import { createOrder, type Order, settleOrder } from '../records/orders';
import { issuers, paymentMethods, savedMethodsOf } from '../records/paymentMethods';
import { GST_PERCENT, macOf, plans } from '../records/plans';

/** What an order names: JSON text inside the request. */
interface PaymentDetails {
  amount: number;
  offer_id: number | string;
  plan_name: string;
  mac: string;
  user_id: number;
  redirect_url: string;
}

interface OrderRequest {
  payment_details: string;
  mac: string;
  amount: number;
}

/** Offered after the payment of a smaller one. */
const LARGEST_PLAN = 11;

/** Shown in a frame, the page can't open the app's address: it is loaded once more, and its service tells the app again. */
const tellAgain = 'if (parent !== window) { location.reload(); return false; }';

const totalOf = ({ amount }: Order) => Math.round(amount * (100 + GST_PERCENT)) / 100;

/** The payments host, the vendor's public lookups and the calls that follow an order. */
export function checkoutService(marketplace: Marketplace) {
  /** Refuses an order whose price is not the plan's. */
  function open(request: Partial<OrderRequest>, userId?: number): Order | undefined {
    const details = JSON.parse(request.payment_details ?? '{}') as Partial<PaymentDetails>;
    const amount = request.amount ?? details.amount;
    if (!amount || (request.mac || details.mac) !== macOf(details.offer_id, amount)) return undefined;
    const buyer = userId ?? Number(details.user_id);
    return createOrder(marketplace.state, { userId: buyer, offerId: String(details.offer_id), amount });
  }

  const statusOf = (id: string | undefined, userId: number) =>
    marketplace.state.orders.find((order) => order.id === id && order.userId === userId)?.status;

  return (
    new Hono<SignedIn>()
      .get('/pg/api/checkout/:version{v2}?', signedIn(marketplace), (c) => {
        const { userId } = c.get('employer');
        const order = open(queryData<OrderRequest>(c, 'o'), userId);
        if (!order) return c.json({ error: 'This price is no longer valid' });
        return c.json({
          order_id: order.id,
          client_auth_token: `client-${order.id}`,
          juspay_customer_id: `cust_${userId}`,
        });
      })
      .get('/pg/checkout-payment-methods', (c) => withAddresses(c, JSON.stringify(paymentMethods)))
      .post('/pg/checkout/v2/:id/payment-mode', signedIn(marketplace), (c) => c.json({}))
      .get('/pg/api/verify-vpa', (c) =>
        c.json({ status: /^[\w.-]+@[a-z]+$/i.test(c.req.query('vpa') ?? '') ? 'VALID' : 'INVALID' }),
      )

      // The web checkout: it ends on a link back into the app.
      .get('/pg/checkout/v2', (c) => {
        const request = queryData<OrderRequest>(c, 'o');
        const order = open(request);
        if (!order) return c.html(page('Payment', html`<section><p>This price is no longer valid.</p></section>`), 400);
        const { plan_name } = JSON.parse(request.payment_details ?? '{}') as PaymentDetails;
        const choice = (result: string, text: string) =>
          html`<li><a href="/pg/checkout/v2/${order.id}/${result}">${text}</a></li>`;
        return c.html(
          page(
            'Payment',
            html`<section>
              <h2>${plan_name}: ${inRupees(totalOf(order))}</h2>
              <ul>
                ${choice('success', 'Pay')} ${choice('failure', 'Let the payment fail')}
                ${choice('failure', 'Leave without paying')}
              </ul>
            </section>`,
          ),
        );
      })
      .get('/pg/checkout/v2/:id/:result{success|failure}', (c) => {
        const { id, result } = c.req.param();
        if (!settleOrder(marketplace.state, id, result === 'success' ? 'success' : 'failure')) return c.notFound();
        const url = `zentrovia-recruiter://payment-status?order_id=${id}&pgDataEncrypted=1`;
        // A browser can't open the app's own addresses: its open pages hear of the link instead.
        marketplace.phone.send({ type: 'link', kind: 'scheme', url });
        return c.html(
          page(
            'Payment',
            html`<section>
              <p>${result === 'success' ? 'Thank you.' : 'Nothing was paid.'}</p>
              <p><a href="${url}" onclick="${tellAgain}">Back to the app</a></p>
            </section>`,
          ),
        );
      })

      .get('/api/employerapp/v3/get-payment-status/:id', signedIn(marketplace), (c) =>
        c.json({ status: statusOf(c.req.param('id'), c.get('employer').userId) ?? 'failure' }),
      )
      .get('/api/employer/account/payment-status-realtime', signedIn(marketplace), (c) =>
        c.json({ status: statusOf(c.req.query('order_id'), c.get('employer').userId) ?? 'failure' }),
      )
      .get('/api/employer/account/payment-status-configuration', signedIn(marketplace), (c) => {
        const order = marketplace.state.orders.find(({ id }) => id === c.req.query('order_id'));
        const plan = plans.find(({ offerId }) => String(offerId) === order?.offerId);
        const canUpgrade = plan?.category === 'wallet' && plan.offerId !== LARGEST_PLAN;
        const upsell = { upsell_text: 'Get 3 months with the Gold plan', upsell_sku_id: LARGEST_PLAN };
        return c.json(canUpgrade ? { upsell_data: upsell } : {});
      })
      .get('/api/employer/account/saved-payment-methods', signedIn(marketplace), (c) =>
        c.json(savedMethodsOf(c.get('employer'))),
      )
      .get('/api/employerapp/v3/get-saved-cards', signedIn(marketplace), (c) =>
        c.json({ cards: savedMethodsOf(c.get('employer')).cards }),
      )

      .get('/cardbins/:bin', (c) => c.json(issuers[c.req.param('bin').charAt(0)] ?? { brand: '', bank: '' }))
      .get('/merchants/:merchant/paymentmethods', (c) => {
        const { NB, WALLET } = paymentMethods.payment_methods;
        const listed = (type: string, methods: typeof NB) =>
          methods.map(({ payment_method, description }) => ({
            payment_method,
            payment_method_type: type,
            description,
            juspay_bank_code: payment_method.replace('NB_', 'JP_'),
          }));
        return c.json({ payment_methods: [...listed('NB', NB), ...listed('WALLET', WALLET)], outage: [] });
      })
  );
}

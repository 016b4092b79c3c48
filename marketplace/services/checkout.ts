/*
 * Takes a purchase from a signed price to a settled order. The app's own checkout and the web page
 * both start with createSignedOrder, which checks the price and adds the order to the marketplace
 * state. On the web page no money moves: the buyer picks a result, whose link settles the order
 * and leads back to the app. The app then asks the status routes how the order ended. The
 * remaining routes answer lookups of payment methods, cards and payment addresses.
 */
import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import { inRupees } from '@/core/utility/amounts';
import { queryData, type SignedIn, requireSignIn, respondWithUrls } from '../answers';
import { page } from '../local/page';
import type { Marketplace } from '../marketplace';
import { createOrder, type Order, settleOrder } from '../records/orders';
import { issuers, paymentMethods, savedMethodsOf } from '../records/paymentMethods';
import { GST_PERCENT, macOf, plans } from '../records/plans';

/** Details of the purchase, which the request contains as JSON text. */
interface PaymentDetails {
  /**
   * Price before GST. It counts only if the request around the details has no amount of its own.
   */
  amount: number;
  /**
   * May be a number or text, so it is turned into text for the order, and plans are compared with
   * it as text.
   */
  offer_id: number | string;
  plan_name: string;
  /**
   * Used when the request around the details has no signature.
   */
  mac: string;
  /**
   * The buyer, for the web page, where no employer is signed in.
   */
  user_id: number;
  redirect_url: string;
}

/**
 * The amount and signature here take precedence over the ones inside the details.
 */
interface OrderRequest {
  payment_details: string;
  mac: string;
  amount: number;
}

/** Offer id of the largest wallet plan. It is offered after the purchase of a smaller one. */
const LARGEST_WALLET_PLAN = 11;

/** Script of the link back to the app. A frame can't open the link, but reloading this page sends it again. */
const resendLink = 'if (parent !== window) { location.reload(); return false; }';

/**
 * Adds GST and rounds to two decimals. With a GST of 18 percent, 999 becomes 117,882 hundredths,
 * which is 1178.82.
 */
const totalOf = ({ amount }: Order) => Math.round(amount * (100 + GST_PERCENT)) / 100;

/** The checkout, with the public lookups of the payment vendor. */
export function checkoutService(marketplace: Marketplace) {
  /** Creates an order. Undefined if its signature doesn't match the offer and price. */
  function createSignedOrder(request: Partial<OrderRequest>, userId?: number): Order | undefined {
    // Missing details become an empty object, so the fields are undefined and the checks below
    // decide, instead of a parsing error.
    const details = JSON.parse(request.payment_details ?? '{}') as Partial<PaymentDetails>;
    const amount = request.amount ?? details.amount;
    // The signature is computed again from the same offer and amount that go into the order, so a
    // changed price no longer matches. A missing amount or one of 0 is refused before that.
    if (!amount || (request.mac || details.mac) !== macOf(details.offer_id, amount)) return undefined;
    const buyer = userId ?? Number(details.user_id);
    return createOrder(marketplace.state, { userId: buyer, offerId: String(details.offer_id), amount });
  }

  // An order of another employer is treated like an unknown one. The status routes report both as
  // 'failure'.
  const statusOf = (id: string | undefined, userId: number) =>
    marketplace.state.orders.find((order) => order.id === id && order.userId === userId)?.status;

  return (
    new Hono<SignedIn>()
      .get('/pg/api/checkout/:version{v2}?', requireSignIn(marketplace), (c) => {
        const { userId } = c.get('employer');
        const order = createSignedOrder(queryData<OrderRequest>(c, 'o'), userId);
        // The app gets this error with the normal status 200, while the web page below answers
        // 400.
        if (!order) return c.json({ error: 'This price is no longer valid' });
        return c.json({
          order_id: order.id,
          client_auth_token: `client-${order.id}`,
          juspay_customer_id: `cust_${userId}`,
        });
      })
      .get('/pg/checkout-payment-methods', (c) => respondWithUrls(c, JSON.stringify(paymentMethods)))
      .post('/pg/checkout/v2/:id/payment-mode', requireSignIn(marketplace), (c) => c.json({}))
      .get('/pg/api/verify-vpa', (c) =>
        c.json({ status: /^[\w.-]+@[a-z]+$/i.test(c.req.query('vpa') ?? '') ? 'VALID' : 'INVALID' }),
      )

      // The checkout on a web page. Its last page has a link back to the app.
      .get('/pg/checkout/v2', (c) => {
        const request = queryData<OrderRequest>(c, 'o');
        // Called without a user id, so the buyer comes from the details. Each load of this page
        // creates another order.
        const order = createSignedOrder(request);
        if (!order) return c.html(page('Payment', html`<section><p>This price is no longer valid.</p></section>`), 400);
        // The order doesn't keep the name of the plan, so it is read from the request again.
        const { plan_name } = JSON.parse(request.payment_details ?? '{}') as PaymentDetails;
        const choice = (result: string, text: string) =>
          html`<li><a href="/pg/checkout/v2/${order.id}/${result}">${text}</a></li>`;
        return c.html(
          page(
            'Payment',
            html`<section>
              <h2>${plan_name}: ${inRupees(totalOf(order))}</h2>
              <p>${inRupees(order.amount)} and ${GST_PERCENT}% GST</p>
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
        // Opening this page is what settles the order. Since resendLink reloads it, settleOrder
        // can be called more than once for an order and has to cope with that.
        if (!settleOrder(marketplace.state, id, result === 'success' ? 'success' : 'failure')) return c.notFound();
        const url = `zentrovia-recruiter://payment-status?order_id=${id}&pgDataEncrypted=1`;
        // A browser can't open links with the app's own scheme, so the app around the frame gets the link as a message.
        const message = raw(JSON.stringify({ type: 'link', kind: 'scheme', url }));
        // The message is inserted raw, because html would escape its quotes, and the script could
        // then not be parsed.
        return c.html(
          page(
            'Payment',
            html`<section>
              <p>${result === 'success' ? 'Thank you.' : 'Nothing was paid.'}</p>
              <p><a href="${url}" onclick="${resendLink}">Back to the app</a></p>
              <script>
                parent.postMessage(${message}, '*');
              </script>
            </section>`,
          ),
        );
      })

      .get('/api/employerapp/v3/get-payment-status/:id', requireSignIn(marketplace), (c) =>
        c.json({ status: statusOf(c.req.param('id'), c.get('employer').userId) ?? 'failure' }),
      )
      .get('/api/employer/account/payment-status-realtime', requireSignIn(marketplace), (c) =>
        c.json({ status: statusOf(c.req.query('order_id'), c.get('employer').userId) ?? 'failure' }),
      )
      .get('/api/employer/account/payment-status-configuration', requireSignIn(marketplace), (c) => {
        const order = marketplace.state.orders.find(({ id }) => id === c.req.query('order_id'));
        // Orders hold the offer id as text and plans may hold a number, hence the conversion. An
        // unknown order finds no plan, and so gets no upsell.
        const plan = plans.find(({ offerId }) => String(offerId) === order?.offerId);
        // Only buyers of a smaller wallet plan get the offer; for offer 11 itself the answer is
        // empty.
        const canUpgrade = plan?.category === 'wallet' && plan.offerId !== LARGEST_WALLET_PLAN;
        const upsell = { upsell_text: 'Get 3 months with the Gold plan', upsell_sku_id: LARGEST_WALLET_PLAN };
        return c.json(canUpgrade ? { upsell_data: upsell } : {});
      })
      .get('/api/employer/account/saved-payment-methods', requireSignIn(marketplace), (c) =>
        c.json(savedMethodsOf(c.get('employer'))),
      )
      .get('/api/employerapp/v3/get-saved-cards', requireSignIn(marketplace), (c) =>
        c.json({ cards: savedMethodsOf(c.get('employer')).cards }),
      )

      .get('/cardbins/:bin', (c) => c.json(issuers[c.req.param('bin').charAt(0)] ?? { brand: '', bank: '' }))
      .get('/merchants/:merchant/paymentmethods', (c) => {
        const { NB, WALLET } = paymentMethods.payment_methods;
        // Puts both kinds of methods into one format. Only a code with the NB_ prefix changes:
        // 'NB_ABC' becomes 'JP_ABC', and a wallet's code without it stays as it is.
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

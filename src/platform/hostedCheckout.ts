import { Settings } from '@/settings';
import { createEmitter } from './emitter';

/** A payment that is being made on the checkout's own page. It holds no card data. */
export interface HostedPayment {
  orderId: string;
  /** "cardTxn", "upiTxn", "walletTxn" or "nbTxn" */
  action: string;
}

/** How a person ends a payment on the local page. One that hangs has no outcome yet. */
export type PaymentEnd = 'paid' | 'failed' | 'left' | 'hanging';

interface Events {
  /** JSON text: `event` tells what has happened and `error`, if there is one, what has gone wrong. */
  HyperEvent: string;
  payment: HostedPayment | null;
}

const { addListener, emit } = createEmitter<Events>();

let isCreated = false;
let isInitiated = false;
let payment: HostedPayment | null = null;

const report = (event: 'show_loader' | 'hide_loader' | 'initiate_result' | 'process_result', error?: string) =>
  emit('HyperEvent', JSON.stringify({ event, error }));

function show(next: HostedPayment | null): void {
  payment = next;
  emit('payment', next);
}

function needServices(): void {
  if (!isCreated) throw new Error('The checkout services have not been created');
}

const errors: Partial<Record<PaymentEnd, string>> = { failed: 'The bank has refused', left: 'The payment was left' };

/** Reports the payment's outcome to the marketplace, as the vendor's server would. */
async function settle(orderId: string, end: PaymentEnd): Promise<void> {
  if (end === 'hanging') return;
  const body = JSON.stringify({ status: end === 'paid' ? 'success' : 'failure' });
  const address = `${Settings.MARKETPLACE_URL}/local/orders/${encodeURIComponent(orderId)}`;
  await fetch(address, { method: 'POST', body }).catch(() => {});
}

/**
 * Stand-in for the payment vendor's checkout, which takes payments on pages of its own and reports by events. Its
 * requests are JSON texts. The real client needs native code and an account. This one shows `LocalPaymentPage`, where
 * the person chooses how the payment ends.
 */
export const hostedCheckout = {
  addListener,

  /** Must be called once, before all others. */
  createHyperServices(): void {
    isCreated = true;
  },
  /** Loads the payment pages in advance. */
  preFetch(_request: string): void {
    needServices();
  },
  /** Whether `initiate` has told the checkout who pays. */
  async isInitialised(): Promise<boolean> {
    needServices();
    return isInitiated;
  },
  initiate(_request: string): void {
    needServices();
    isInitiated = true;
    setTimeout(() => report('initiate_result'), 0);
  },
  /** Begins a payment. Whatever its outcome, it ends with the event "process_result". */
  process(request: string): void {
    needServices();
    const { payload } = JSON.parse(request) as { payload: HostedPayment };
    const { orderId, action } = payload;
    setTimeout(() => {
      if (isInitiated) show({ orderId, action });
    }, 0);
  },
  /** Leaves the payment page, if one is open. Returns whether it has thereby handled the back key. */
  onBackPressed(): boolean {
    if (!payment) return false;
    void hostedCheckout.endPayment('left');
    return true;
  },
  isNull: (): boolean => !isCreated,
  terminate(): void {
    isCreated = false;
    isInitiated = false;
    show(null);
  },

  // What follows is for `LocalPaymentPage`.
  getPayment: (): HostedPayment | null => payment,
  async endPayment(end: PaymentEnd): Promise<void> {
    if (!payment) return;
    const { orderId } = payment;
    show(null);
    report('show_loader');
    await settle(orderId, end);
    report('hide_loader');
    report('process_result', errors[end]);
  },
};

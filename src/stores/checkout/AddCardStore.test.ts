/*
 * Types into the form for a new card and reads back its fields, button text, payment request and
 * outage message. `card` fills a fresh store through its typing methods. Bank lookups go to the
 * simulated marketplace, whose recorded requests show how many were sent.
 */
import { cardScanner } from '@/platform/cardScanner';
import { useMarketplace } from '@marketplace/testing';
import { AddCardStore } from './AddCardStore';

const marketplace = useMarketplace();

/**
 * The number goes in first because `formatCode` reads it: '12345' is cut to '1234' for
 * 378282246310005, while '12a34' becomes '123' for the number starting with 4111.
 */
const card = (number: string, expiry = '', code = '', name = '') => {
  const store = new AddCardStore();
  store._formateCardNumber(number);
  store._formatedCardExpiry(expiry);
  store._formatedCvvExpiry(code);
  store.setCardName(name);
  return store;
};

it.each([
  [
    card('4111-1111 1111 1111 22233', '12 / 279', '12a34', 'Asha 2nd'),
    ['4111 1111 1111 1111222', '12/27', '123', 'Asha nd'],
  ],
  [card('378282246310005', '5', '12345', 'आशा Rao'), ['3782 822463 10005', '05', '1234', ' Rao']],
  [card('41', '1'), ['41', '1', '', '']],
  [card('41', '12/2027'), ['41', '12/27', '', '']],
  // The same year, while it is typed.
  [card('41', '12/202'), ['41', '12/2', '', '']],
  [card('41', '1/27'), ['41', '1/27', '', '']],
  [card('41', '123/27'), ['41', '12/27', '', '']],
  [card('41', '(12/27)'), ['41', '12/27', '', '']],
  [card('41', '(1227)'), ['41', '12/27', '', '']],
  // The month has been deleted, to type another one.
  [card('41', '/27'), ['41', '/27', '', '']],
])('formats a card while it is typed (%#)', (store, fields) => {
  const { formatedCardNumber, formatedCardExpiry, formatedCvv, cardName } = store;
  expect([formatedCardNumber, formatedCardExpiry, formatedCvv, cardName]).toEqual(fields);
});

/**
 * The last two digits of next year, so that its December is still ahead whenever the tests run.
 */
const year = String(new Date().getFullYear() + 1).slice(2);
const visa = '4111111111111111';
// The first seven rows get one step further each, in the order in which `#hint` checks the fields.
it.each([
  [card(''), 'Please Enter Card Number'],
  [card('4111111111111112'), 'Please enter valid card number'],
  [card(visa), 'Please enter date of expiry'],
  [card(visa, '1220'), 'Please enter valid date of expiry'],
  [card(visa, `12${year}`, '12'), 'Please enter cvv number'],
  [card(visa, `12${year}`, '123'), 'Please enter name'],
  [card(visa, `12${year}`, '123', 'Asha'), 'Pay'],
  [card('8172000000000005', `12${year}`, '123', 'Asha'), 'Pay'],
])('asks on the button for the first field that is missing or invalid (%#)', (store, text) => {
  expect([store.buttonText, store.isCardValid]).toEqual([text, text === 'Pay']);
});

it('puts the typed card into the payment request', () => {
  // The month is typed as one digit, so `readExpiry` has to supply the leading zero and the
  // century.
  const store = card(visa, `1/${year}`, '123', 'Asha');
  store.isCardSave = true;
  expect(store.getPaymentNewCardPayload({ order_id: 'o1', client_auth_token: 'c1' }).payload).toMatchObject({
    cardNumber: visa,
    cardExpMonth: '01',
    cardExpYear: `20${year}`,
    cardSecurityCode: '123',
    saveToLocker: true,
    tokenize: true,
    clientAuthToken: 'c1',
    orderId: 'o1',
  });
});

const lookups = () => marketplace.requests.filter(({ path }) => path.startsWith('/cardbins/')).length;

it('looks up each bank only once, and reports an outage of the card’s bank or network', async () => {
  const store = card('');
  const disabled = { disabled_card_networks: ['AMEX'], disabled_card_banks: { VISA: ['HDFC Bank'] } };
  const type = (number: string) => {
    store._formateCardNumber(number);
    return store.checkOutage(disabled, 'o1');
  };
  await type('41111');
  // Left running while another number is typed: its answer has to be stored under 411111 without
  // replacing the outage shown for 378282.
  const late = type('411111');
  await type('378282');
  await late;
  expect([store.outage, lookups()]).toEqual([{ outage: true, bankName: '', brand: 'AMEX' }, 2]);
  // The first six digits are 411111 again, so the stored outage shows without a third request.
  await type('4111111');
  expect([store.outage, lookups()]).toEqual([{ outage: true, bankName: 'HDFC Bank', brand: '' }, 2]);
  await type('41111');
  expect(store.outage).toBeUndefined();
});

it('fills in the form from a scanned card', async () => {
  jest.spyOn(cardScanner, 'scan').mockResolvedValueOnce({ cardNumber: visa, expiryMonth: 5, expiryYear: 2031 });
  const store = card('');
  const moves: string[] = [];
  // The expiry 5 and 2031 is passed on as '0531', which becomes '05/31'. Without a month or year,
  // the cursor would stay at 'expiry'.
  await store.scanCard({}, null, (field) => moves.push(field));
  expect([store.formatedCardNumber, store.formatedCardExpiry, moves]).toEqual([
    '4111 1111 1111 1111',
    '05/31',
    ['number', 'expiry', 'code'],
  ]);
});

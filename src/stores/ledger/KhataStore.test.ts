/*
 * Plays the way from choosing a customer to writing, correcting and deleting that customer's
 * entries, with a simulated marketplace as the service. Tests compare three things: the state of
 * the store, the bodies of the writing requests, and what the marketplace holds afterwards.
 * Navigation is replaced by spies, so opening a page shows only as a recorded call. Many cases
 * make requests fail or lose their answers, to prove that nothing is written twice and that the
 * user is told when the result is in doubt.
 */
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { toast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { dateFormatter } from '@/core/utility/clock';
import * as contacts from '@/platform/contacts';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { KhataHomeStore } from './KhataHomeStore';
import { KhataStore } from './KhataStore';

const marketplace = useMarketplace();
const CUSTOMERS = '/api/emp-business/customer';
const ENTRIES = '/api/emp-business/khata/transaction';

/**
 * The spies stay in place for the whole file. Clearing the mocks before each test empties their
 * recorded calls, but keeps the replaced return values.
 */
const replace = jest.spyOn(navigation, 'replace').mockReturnValue();
const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
const pop = jest.spyOn(navigation, 'pop').mockReturnValue();

let store: KhataStore;
beforeEach(() => {
  signInAs(4211);
  store = getStore(KhataStore);
  toast.text = '';
  jest.clearAllMocks();
});
afterEach(() => forgetAccountData());

/**
 * Bodies of the requests that change something, in the order of sending. Reads are left out, so
 * look-ups after a lost answer don't disturb the comparison.
 */
const writes = () => marketplace.requests.filter(({ method }) => method !== 'GET').map(({ body }) => body);
/**
 * A name that matches no contact gives index -1, for which nothing is chosen.
 */
const choose = (name: string) =>
  store.handleCutomerSelection(store.contactsArray.findIndex((contact) => contact.name.includes(name)));

async function typeIn(name: string, number: string) {
  Object.assign(store.addCustomer, { name, number });
  await store.handleCustomerAdd();
}

describe('the choice of a customer', () => {
  beforeEach(() => store.getAllContacts());

  // Only characters other than digits are removed. A country code therefore stays, as in the first
  // number with its 12 digits.
  it('takes the digits of the first number of each contact, and finds contacts by name', () => {
    expect(store.contactsArray.map(({ name, number }) => [name, number])).toEqual([
      ['Vimala Traders', '919820011223'],
      ['Anil Kirana Store', '9820044556'],
      ['Mohan (driver)', '9820077889'],
      ['सीता बाई', '9820099001'],
    ]);
    // The capital R also finds the small r in “Kirana” and “driver”. The matches come back ordered
    // by name, although Vimala was first in the full list.
    store.searchValue = 'R';
    store.filterBySearch();
    expect(store.contactsArray.map(({ name }) => name)).toEqual([
      'Anil Kirana Store',
      'Mohan (driver)',
      'Vimala Traders',
    ]);
  });

  it('puts a new customer into the ledger once, and recognises the number from then on', async () => {
    // The first choice sets API_LOADING before it waits for anything, so the second one returns at
    // once and Mohan is never sent.
    await Promise.all([choose('Anil'), choose('Mohan')]);
    const { id } = marketplace.state.customers.at(-1)!;
    const page = ['CustomerTransaction', { id, name: 'Anil Kirana Store' }];
    expect(store.selectedCustomer).toMatchObject({ id, number: '9820044556' });
    // Anil's number is now among the store's customers, so this opens the page without a request.
    // That is why one write stands against two page openings.
    await choose('Anil');
    expect(writes()).toEqual([[{ name: 'Anil Kirana Store', phone_no: '9820044556' }]]);
    expect(replace.mock.calls).toEqual([page, page]);
  });

  it('opens a customer whom only the service knows, and writes entries for that one', async () => {
    const { id, name, phone_no } = marketplace.state.customers[2]!;
    // The number belongs to a listed customer, but this store hasn't loaded the list, so it tries
    // to create one. The refusal carries the existing id and name, which replace “Somebody”.
    await typeIn('Somebody', phone_no);
    expect(replace).toHaveBeenCalledWith('CustomerTransaction', { id, name });
    expect(toast.text).toBe('This customer is in your ledger already');
    store.createTransaction(true);
    expect(store.createTransactionValue).toMatchObject({ customer_id: id, transaction_type: 1 });
  });

  it('takes over the customers that the home has listed', async () => {
    const home = getStore(KhataHomeStore);
    await home.callGetTransactionsAPI();
    store.setKhataHomeStore(home);
    const { id, name, phone_no } = home.array[4]!;
    await typeIn('Somebody', phone_no!);
    expect([replace.mock.calls, writes()]).toEqual([[['CustomerTransaction', { id, name }]], []]);
    // The home's own customer objects are given the `number`, not copies of them, so it can be
    // seen in the home's list too.
    expect([store.khatahomeStore, home.array[4]]).toEqual([home, expect.objectContaining({ number: phone_no })]);
  });

  // No row yields an id: the first has no usable answer, the second neither a customer nor a
  // refusal, and the third a refusal without an existing customer's id. Only the third brings
  // words of its own to show.
  it.each([
    ['the service fails', { status: 500, method: 'POST' }, 'Error Creating Customer'],
    ['nothing comes of it', { body: { success_count: 0, failures: [] } }, 'Error Creating Customer'],
    ['the number is refused', { body: { failures: [{ error: { error: 'Wrong number' } }] } }, 'Wrong number'],
  ])('chooses nobody when %s, and tries anew the next time', async (_, failure, words) => {
    marketplace.fail(CUSTOMERS, failure);
    await typeIn('Usha', '9820012345');
    expect(store).toMatchObject({ selectedCustomer: null, customers: [], API_LOADING: false });
    expect([toast.text, store.addCustomer.name]).toEqual([words, 'Usha']);
    // Without a selected customer the form must not open.
    store.createTransaction(true);
    expect([replace.mock.calls, navigate.mock.calls]).toEqual([[], []]);
    marketplace.recover();
    // The typed name and number are only emptied once a customer's page opens, so the retry needs
    // no new input.
    await store.handleCustomerAdd();
    expect(store.selectedCustomer).toMatchObject({ name: 'Usha', id: expect.any(Number) });
  });

  it('finds a new customer in the ledger after a lost answer', async () => {
    // The customer is created but the answer never arrives. The store then searches the ledger for
    // the phone number, and goes on as if the answer had come, without a toast.
    marketplace.fail(CUSTOMERS, { lost: true, method: 'POST' });
    await typeIn('Usha', '9820012345');
    const { id } = marketplace.state.customers.at(-1)!;
    expect([replace.mock.calls, toast.text]).toEqual([[['CustomerTransaction', { id, name: 'Usha' }]], '']);
  });

  it('says what is missing in a typed customer', async () => {
    await typeIn('', '');
    expect(store.addCustomerError).toMatchObject({
      nameError: 'Please Enter Name',
      phoneError: 'Please Enter Phone-Number',
    });
    await typeIn('Usha', '');
    expect(store.addCustomerError).toMatchObject({ nameError: '', phoneError: 'Please Enter Phone-Number' });
    expect(writes()).toEqual([]);
  });

  it('leaves the contacts as they are when they can’t be read', async () => {
    // Reading fails once. The four contacts loaded before this test must survive, because the list
    // is only replaced after a successful read.
    jest.spyOn(contacts, 'readContacts').mockRejectedValueOnce(new Error('not allowed'));
    await store.getAllContacts();
    expect([store.isLoading, store.contactsArray.length]).toEqual([false, 4]);
  });
});

describe('an entry', () => {
  const entriesOf = (customer: number) =>
    marketplace.state.ledger.filter(({ customer_id }) => customer_id === customer).length;

  /** Opens the form for the second customer of the ledger, who has one entry. */
  beforeEach(async () => {
    const { name, phone_no } = marketplace.state.customers[1]!;
    // Typing in a number that is already in the ledger selects its customer, here the one with id
    // 2. The log is emptied below, so that `writes` shows nothing of this step.
    await typeIn(name, phone_no);
    store.createTransaction(false);
    marketplace.requests.length = 0;
    store.createTransactionValue.amount = '120';
  });

  it('is added once by two taps', async () => {
    const saves = [store.saveTransaction(), store.saveTransaction()];
    // The first save has already copied the amount 120, so emptying the field now doesn't change
    // what is sent. The third call stops at the missing amount, and the second and fourth at
    // API_LOADING.
    store.createTransactionValue.amount = '';
    await store.saveTransaction();
    expect(store).toMatchObject({ API_LOADING: true, createTransactionValue: { amountError: 'Please Enter Amount' } });
    store.createTransactionValue.amount = '120';
    await Promise.all([...saves, store.saveTransaction()]);
    const date = dateFormatter(new Date());
    expect(writes()).toEqual([[{ customer_ids: [2], date, amount: '120', description: null, transaction_type: 0 }]]);
    expect(entriesOf(2)).toBe(2);
    expect(navigate).toHaveBeenLastCalledWith('CustomerTransaction', { id: 2, reload: true });
    expect(store.createTransactionValue).toMatchObject({ customer_id: null, amount: null });
    expect([toast.text, AppConstants.IS_TRANSCATION_EDITED]).toEqual(['Transaction Successfully Added', true]);
  });

  it('is corrected and deleted', async () => {
    const { id } = marketplace.state.ledger.find(({ customer_id }) => customer_id === 2)!;
    await store.saveTransaction(true, id);
    expect([toast.text, marketplace.state.ledger.find((entry) => entry.id === id)?.amount]).toEqual([
      'Transaction Edited Successfully',
      '120',
    ]);
    // The edit has emptied the form, including its customer_id. The customer 2 in the request
    // comes from the selected customer instead.
    await store.editTransactionApi(id, true);
    expect([toast.text, entriesOf(2), writes().at(-1)]).toEqual([
      'Transaction Deleted Successfully',
      0,
      { customer_id: 2, status: 0 },
    ]);
    expect(pop).toHaveBeenCalledTimes(2);
  });

  it('stays in the form when it can’t be saved', async () => {
    store.createTransactionValue.date = '2026-12-01';
    marketplace.fail(ENTRIES, { status: 500, method: 'POST' });
    await store.saveTransaction();
    // Opening the form again sets today's date only if there is no amount. With 120 still entered,
    // the chosen date stays.
    store.createTransaction(false);
    const kept = { amount: '120', date: '2026-12-01', customer_id: 2 };
    expect(store).toMatchObject({ API_LOADING: false, createTransactionValue: kept });
    expect(toast.text).toBe(AppStrings.not_known_if_done);
  });

  it('is looked for after a lost answer, and later changes are sent as a correction', async () => {
    // Loading the whole list first lets the store count equal entries before it sends, so that a
    // new one can be told apart later.
    await getStore(KhataHomeStore).callGetACustomerTransactionsAPI(2);
    marketplace.fail(ENTRIES, { lost: true, delay: 50, method: 'POST' });
    const save = store.saveTransaction();
    // Waits until the entry has arrived, and only then blocks reading. The look-up after the lost
    // answer thus fails as well, and the entry stays in doubt.
    await waitFor(() => expect(entriesOf(2)).toBe(2));
    marketplace.fail(`${ENTRIES}*`, { status: 500, method: 'GET' });
    await save;
    expect([toast.text, store.createTransactionValue.amount]).toEqual([AppStrings.not_known_if_done, '120']);

    marketplace.recover();
    // The form keeps its key after a failure, so this save finds the earlier entry of 120 and
    // corrects it to 130 rather than adding another. The answer to the correction is lost in turn.
    store.createTransactionValue.amount = '130';
    marketplace.fail(`${ENTRIES}*`, { lost: true, method: 'PUT' });
    await store.saveTransaction();
    expect(toast.text).toBe(AppStrings.not_known_if_done);
    marketplace.recover();
    // Equals the amount first sent, yet a correction must go out again, since the one to 130 may
    // have arrived. The remembered entry id forces this.
    store.createTransactionValue.amount = '120';
    await store.saveTransaction();
    expect([toast.text, entriesOf(2)]).toEqual(['Transaction Successfully Added', 2]);
    expect(marketplace.state.ledger[0]).toMatchObject({ customer_id: 2, amount: '120' });
  });

  it('isn’t confused with an equal earlier one when the list couldn’t be loaded before', async () => {
    const { date, amount, description, transaction_type } = marketplace.state.ledger.find(
      ({ customer_id }) => customer_id === 2,
    )!;
    // The form now equals the entry that the customer already has. As the list fails to load, the
    // number of equal entries before sending is unknown, and finding one afterwards proves
    // nothing.
    Object.assign(store.createTransactionValue, { date, amount, description, transaction_type });
    marketplace.fail(`${ENTRIES}*`, { status: 500 });
    await getStore(KhataHomeStore).callGetACustomerTransactionsAPI(2);
    marketplace.recover();
    marketplace.fail(ENTRIES, { status: 503, method: 'POST' });
    await store.saveTransaction();
    expect([toast.text, entriesOf(2)]).toEqual([AppStrings.not_known_if_done, 1]);
  });

  it('isn’t sent without a customer', async () => {
    // This also clears the customer_id in the form, so neither source names a customer. Both saves
    // fail before any request, and must release API_LOADING.
    store.selectCustomer(null);
    await store.saveTransaction();
    await store.saveTransaction(true, 5);
    expect([writes(), toast.text, store.API_LOADING]).toEqual([[], AppConstants.SOMETHING_WENT_WRONG, false]);
  });
});

it('says when the ledger can’t be read, until it can', async () => {
  marketplace.fail(ENTRIES);
  await store.getKhataTransactions();
  expect(store).toMatchObject({ showErrorValue: 3, showTryAgain: true, isLoading: false });
  // A later success has to take back the error that the first call left: showErrorValue goes from
  // 3 to null.
  marketplace.recover();
  await store.getKhataTransactions();
  expect(store).toMatchObject({ showErrorValue: null, isLoading: false });
});

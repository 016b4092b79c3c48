/*
 * Runs the staff store against a simulated marketplace service and checks the roster, the payment
 * form and a person's payment history. A test calls store methods, then compares the store's
 * fields, the toast text and the requests that the service recorded. Several tests start a load
 * without awaiting it and then begin another, to show that the later one decides what is listed.
 * Failures are switched on per path with `fail` and stay on until `recover`, so the order of these
 * calls matters.
 */
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { toast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { dateFormatter } from '@/core/utility/clock';
import { useMarketplace } from '@marketplace/testing';
import { answerQuestion } from '../../../jest/answerQuestion';
import { signInAs } from '../../../jest/signInAs';
import { StaffManagementStore } from './StaffManagementStore';

const marketplace = useMarketplace();
const STAFF = '/api/emp-staff/onboarding/staff';
const PAYMENTS = '/api/emp-staff/payment/transaction';

/**
 * `replace` and `pop` are stubbed to return undefined, so that a saved payment can be checked by
 * its navigation call without a mounted navigator.
 */
const replace = jest.spyOn(navigation, 'replace').mockReturnValue();
const pop = jest.spyOn(navigation, 'pop').mockReturnValue();

let store: StaffManagementStore;
beforeEach(() => {
  signInAs(4211);
  store = getStore(StaffManagementStore);
  // The toast is shared module state. Without the reset, a text from the test before could satisfy
  // an assertion here.
  toast.text = '';
  // This forgets the recorded calls but keeps the stubbed return values, so the spies above need
  // to be set up just once.
  jest.clearAllMocks();
});
afterEach(() => forgetAccountData());

/**
 * Bodies of the requests that change something. Attempts that were made to fail are recorded too,
 * so a failed try and its repetition give two entries.
 */
const writes = () => marketplace.requests.filter(({ method }) => method !== 'GET').map(({ body }) => body);
const today = () => dateFormatter(new Date());
/**
 * The selection is held twice: as a flag on the roster's rows, read here, and as the list that a
 * payment is made from, read by `chosen`. Tests compare both, because a method that updates one of
 * them alone would show one set of people and pay another.
 */
const ticked = () => store.staffList.filter(({ isSelected }) => isSelected).map(({ id }) => id);
const chosen = () => store.selectedStaffId.map(({ id }) => id);

it('lists the staff page by page, and finds people by their name', async () => {
  await store.getStaffList();
  const [first] = store.staffList;
  expect([store.staffList.length, store.loadMore, first?.number]).toEqual([10, true, first?.phone_no]);
  // Losing the connection while paging must leave the first ten rows in place, so that the same
  // page can be asked for again.
  marketplace.fail(STAFF, { drop: true });
  await store.getStaffList(true);
  expect([store.staffList.length, toast.text]).toEqual([10, AppConstants.NO_INTERNET]);
  marketplace.recover();
  await store.getStaffList(true);
  expect([store.staffList.length, store.loadMore]).toEqual([12, false]);
  // The unfiltered load is still running when the search starts. If its answer were accepted, the
  // list would hold ten people instead of the one searched for.
  const late = store.getStaffList();
  await store.getStaffList(false, false, first?.name);
  await late;
  expect(store.staffList.map(({ name }) => name)).toEqual([first?.name]);
  expect(store.isLoading).toBe(false);
});

it('keeps the selection when the next page comes, and clears it with another list', async () => {
  await store.getStaffList();
  // Row 3 is chosen before row 1, yet the ids come out as 2, 4: the selection is rebuilt from the
  // rows in list order, not in the order of the taps.
  store.selectDeselectList(3);
  store.selectDeselectList(1);
  await store.getStaffList(true);
  expect([ticked(), chosen()]).toEqual([
    [2, 4],
    [2, 4],
  ]);
  store.removeItemFromStaffId(2);
  expect([ticked(), chosen()]).toEqual([[4], [4]]);
  // A refresh clears the selection before its first await. The tap on row 0 comes after that,
  // while the page is loading, and has to survive when the new rows replace the old ones.
  const refresh = store.getStaffList(false, true);
  store.selectDeselectList(0);
  await refresh;
  expect([ticked(), chosen()]).toEqual([[1], [1]]);
  // A refresh that fails still drops the selection, but the ten rows stay.
  marketplace.fail(STAFF);
  await store.getStaffList(false, true);
  expect([ticked(), chosen(), store.staffList.length]).toEqual([[], [], 10]);
});

describe('a payment', () => {
  beforeEach(async () => {
    await store.getStaffList();
    // The roster's own load is removed from the record, so the tests below start with no requests.
    marketplace.requests.length = 0;
  });

  it('is made once, to each of the chosen people', async () => {
    store.selectDeselectList(0);
    store.selectDeselectList(2);
    expect(store.isPaymentDoneEnable).toBe(false);
    Object.assign(store, { amount: '500', notes: 'Diwali' });
    marketplace.fail(PAYMENTS, { status: 400 });
    // Months count from 0 in this constructor, so 10 is November. The form shows the day in words
    // and sends it as 2026-11-08.
    store.onDateSelected(new Date(2026, 10, 8));
    expect(store.date).toBe('08 November 2026');
    await store.savePayment();
    expect([toast.text, store.amount, pop.mock.calls]).toEqual([AppConstants.SOMETHING_WENT_WRONG, '500', []]);
    marketplace.recover();
    // Both calls start in the same tick. The first sets its saving flag before it awaits anything,
    // so the second returns at once and one request goes out.
    await Promise.all([store.savePayment(), store.savePayment()]);
    const payment = { staff_ids: [1, 3], date: '2026-11-08', amount: '500', description: 'Diwali' };
    expect(writes()).toEqual([[payment], [payment]]);
    expect([toast.text, pop.mock.calls.length, AppConstants.IS_PAYMENT_ADDED]).toEqual(['Payment Added', 1, true]);
    expect(store).toMatchObject({ amount: '', notes: '', date: 'Today', isIntrusiveLoading: false });
    expect([ticked(), chosen()]).toEqual([[], []]);
  });

  // The form keeps the word "Today" after a failure and works out the date anew at the next try.
  it('is dated today also when the first try fails', async () => {
    store.selectDeselectList(0);
    store.amount = '1';
    marketplace.fail(PAYMENTS);
    await store.savePayment();
    marketplace.recover();
    await store.savePayment();
    expect(writes()).toMatchObject([[{ date: today() }], [{ date: today() }]]);
  });

  // The payee is person 2 in both rows. With that person's history loaded, the number of equal
  // payments before this one is known, and the lost payment can be recognised. With person 3's
  // history loaded it isn't, and the store says so.
  it.each([
    ['is found when the payments before it are known', 2, 'Payment Added', 1],
    ['is made again only if the employer says so', 3, AppStrings.not_known_if_done, 2],
  ])('whose answer gets lost %s', async (_, listed, words, made) => {
    const paid = () => marketplace.state.staffPayments.filter(({ amount }) => amount === '77').length;
    await store.getPaymentTransactions(listed);
    store.selectDeselectList(1);
    store.amount = '77';
    marketplace.fail(PAYMENTS, { lost: true, method: 'POST' });
    await store.savePayment();
    expect([toast.text, paid()]).toEqual([words, 1]);
    marketplace.recover();
    if (made === 1) return;

    // Trying again now asks the employer first. Declining keeps the amount and sends nothing;
    // agreeing makes a second payment of 77.
    const declined = store.savePayment();
    await answerQuestion(false);
    await declined;
    expect([store.amount, store.isIntrusiveLoading, paid()]).toEqual(['77', false, 1]);
    const again = store.savePayment();
    await answerQuestion(true);
    await again;
    expect([toast.text, paid()]).toEqual(['Payment Added', 2]);
  });

  it('isn’t made when nobody is selected', async () => {
    store.selectDeselectList(0);
    store.amount = '500';
    store.removeItemFromStaffId(1);
    await store.savePayment();
    expect([store.isPaymentDoneEnable, writes()]).toEqual([false, []]);
  });

  // Selecting the open person twice must not put the id into `staff_ids` twice.
  it('is made once from a person’s page, and leads to that person’s payments', async () => {
    await store.getEmployeeDetail(2);
    store.getSelectedStaffIfFromDetails();
    store.getSelectedStaffIfFromDetails();
    store.amount = '80';
    await store.savePayment(true);
    expect(writes()).toMatchObject([[{ staff_ids: [2] }]]);
    expect(replace).toHaveBeenCalledWith('Payments', { staffId: 2, hideFab: true });
  });
});

it('shows a person’s payments by month, and none of the person before', async () => {
  const add = (...dates: string[]) => store.distinguishTransByMonth(dates.map((date) => ({ date })));
  add('2026-01-20', '2026-01-02', '2025-12-30', '2024-12-30');
  add('2024-12-01');
  expect(store.getTransList.map(({ month, data }) => [month, data.length])).toEqual([
    ['January', 2],
    ['December', 2],
    ['December', 1],
  ]);
  const listed = () => store.paymentTransList.flatMap(({ data }) => data).length;
  await store.getPaymentTransactions(1);
  expect([store.loadMore, store.offset]).toEqual([true, 'offset=10&limit=10']);
  await store.getPaymentTransactions(1, true);
  expect(store.loadMore).toBe(false);
  expect([listed(), Number(store.sumOfPayments) % 2500]).toEqual([13, 0]);
  // Person 1's thirteen payments are requested again but arrive for a page that now shows person
  // 2, who has one.
  const late = store.getPaymentTransactions(1);
  await store.getPaymentTransactions(2);
  await late;
  expect(listed()).toBe(1);
  marketplace.fail(PAYMENTS);
  await store.getPaymentTransactions(3);
  expect([listed(), store.sumOfPayments, toast.text]).toEqual([0, '', AppConstants.SOMETHING_WENT_WRONG]);
});

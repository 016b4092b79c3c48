/*
 * Sends actions that must not be carried out twice to the local marketplace, and counts how often
 * the service has done them. begin() empties the storage, signs in and loads the action's screen
 * with open(). The helper tap() then sets up the failures, performs the action and adds the
 * requests that got through to timesDone, so the tests compare the result the app shows with what
 * really happened. For an action with a look path, the app can find out whether a lost request has
 * arrived; for the others it has to ask the employer.
 */
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { toast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { LoginModel } from '@/core/session/LoginModel';
import * as links from '@/platform/links';
import type { Failure } from '@marketplace/local/failures';
import { useMarketplace } from '@marketplace/testing';
import { answerQuestion } from '../../jest/answerQuestion';
import { signInAs } from '../../jest/signInAs';
import type { DatabasePageStore } from './candidateDatabase/DatabasePageStore';
import { openDatabase } from './candidateDatabase/testPage';
import { MatchedCandidateStore } from './candidates/tabStores';
import { HomeStore } from './dashboard/HomeStore';
import { TipsCommentsStore } from './help/tips/TipsCommentsStore';
import { fillIn } from './jobForm/fixture';
import { FormController } from './jobForm/FormController';
import { KhataHomeStore } from './ledger/KhataHomeStore';
import { KhataStore } from './ledger/KhataStore';
import { CallbackRequest } from './plans/CallbackRequest';
import { RefundForm } from './plans/RefundForm';
import { StaffManagementStore } from './staff/StaffManagementStore';

const marketplace = useMarketplace();
for (const way of ['navigate', 'replace', 'pop'] as const) jest.spyOn(navigation, way).mockReturnValue();
jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();
jest.spyOn(links, 'openAddress').mockResolvedValue();

interface Action {
  /** Path of the request that is sent. */
  path: string;
  /** Path of the request that shows whether the first one has arrived. Absent if the service can't tell. */
  look?: string;
  lookMethod?: 'POST';
  /** Loads the data of the action's screen. */
  open(): unknown;
  /** Taps the action's button. Resolves to whether the app shows a success. */
  tap(): Promise<boolean>;
}

const isToastShown = (text: string) => toast.text === text;

/**
 * Shared by open() and tap() of an action, so open() has to run first.
 */
let form: FormController;
let candidates: MatchedCandidateStore;
let comments: TipsCommentsStore;

/** Actions that must not be carried out twice, and whose result the service can show. */
const traceable: Record<string, Action> = {
  'a job post': {
    path: '/api/employer/jobposting/add/',
    look: '/api/employer/jobposting/jobposts*',
    open() {
      // An older job post has the same title, and drafts fill the first page of the list.
      marketplace.state.jobPosts[1]!.form.job_title = 'Cook';
      // The ids are 600 to 610. A look at the first page alone would not find the new job post.
      const drafts = Array.from({ length: 11 }, (_, id) => ({
        id: 600 + id,
        employerId: 4211,
        data: { jobTitle: 'Cook' },
      }));
      marketplace.state.drafts.push(...drafts);
      fillIn((form = new FormController()));
      const list = getStore(HomeStore);
      return list.callGetJobsAPI().then(() => list.callGetJobsAPI(true));
    },
    async tap() {
      await form.callSendOTP();
      return form.isPosted;
    },
  },
  'the first job post of a new employer': {
    path: '/api/employer/jobposting/add/',
    look: '/api/auth/employer/check-user/',
    lookMethod: 'POST',
    open() {
      const phone_no = '8123456789';
      signInAs(0);
      LoginModel.setJobPostToken('jpt-1');
      // The marketplace keeps the token under the phone number that the form gets, and it has to
      // be the one the app holds.
      marketplace.state.jobPostTokens.set(phone_no, 'jpt-1');
      fillIn((form = new FormController()), { phone_no });
    },
    async tap() {
      // A call left from an earlier tap would count as a success of this one.
      jest.mocked(navigation.navigateAndReset).mockClear();
      await form.callCreatUserAPI();
      // After a lost answer, the new account shows that the job post has arrived, and the sign-in opens.
      return form.isPosted || jest.mocked(navigation.navigateAndReset).mock.calls.length > 0;
    },
  },
  'a refund': {
    path: '/api/employer/account/refund/initiate/',
    look: '/api/employer/account/refund/config/',
    open: () => getStore(HomeStore).populateRefundConfig(),
    async tap() {
      // A new form on each tap, so a ticket id can't be left over from the previous one.
      const form = new RefundForm([]);
      await form.submit();
      return form.ticketId !== null;
    },
  },
  'a boost': {
    path: '/api/servicing/emp/boost/1001',
    look: '/api/servicing/emp/boost/availability/',
    open: () => getStore(HomeStore).getBoostStatus(1001),
    async tap() {
      // Set again on each tap, whatever the last one left in these fields. The success is read
      // from the toast, which the helper empties first.
      Object.assign(getStore(HomeStore), { boostJobId: 1001, boostData: { is_allowed: true, boosts_left: 2 } });
      await getStore(HomeStore).handleBoost();
      return isToastShown('Boosted successfully');
    },
  },
  'an unlock': {
    path: '/api/employer/view-candidate/candidate-unlock/',
    look: '/api/employer/view-candidate/matched/',
    open() {
      candidates = new MatchedCandidateStore();
      candidates.jobPostId = 1001;
      return candidates.callAPI();
    },
    async tap() {
      // Takes the first candidate without a phone number, so after a successful unlock another tap
      // would choose someone else.
      const { id } = candidates.candidates.items.find(({ mobile_no }) => !mobile_no)!;
      await candidates.callGetCandidateDetailAPI(id, 'CALL');
      return Boolean(candidates.pages.items.find((one) => one.id === id)?.mobile_no);
    },
  },
  'an entry of the ledger': {
    path: '/api/emp-business/khata/transaction/',
    look: '/api/emp-business/khata/transaction*',
    open: () => getStore(KhataHomeStore).callGetACustomerTransactionsAPI(2),
    async tap() {
      const ledger = getStore(KhataStore);
      ledger.selectCustomer({ id: 2, number: '' });
      // The same customer and amount on each tap make the second one a repeat of the first.
      ledger.createTransactionValue.amount = '77';
      await ledger.saveTransaction();
      return isToastShown('Transaction Successfully Added');
    },
  },
  'a payment to the staff': {
    path: '/api/emp-staff/payment/transaction/',
    look: '/api/emp-staff/payment/transaction*',
    open: () => getStore(StaffManagementStore).getPaymentTransactions(2),
    async tap() {
      const staff = getStore(StaffManagementStore);
      staff.selectedStaffId = [{ id: 2, name: 'Asha' }];
      staff.amount = '77';
      await staff.savePayment();
      return isToastShown('Payment Added');
    },
  },
  'a comment': {
    path: '*/elements/action/',
    look: '*/elements/comment*',
    open: () => (comments = new TipsCommentsStore()).getComments(1),
    tap() {
      comments.commentText = 'Useful';
      return comments.postComment();
    },
  },
};

let callback: CallbackRequest;
let database: DatabasePageStore;

/** Actions that must not be carried out twice, but whose result the service doesn't show. */
const untraceable: Record<string, Action> = {
  'a request for a call': {
    path: '/api/employer/corporate/callback-requested/',
    open: () => (callback = new CallbackRequest()),
    async tap() {
      await callback.send();
      return callback.requested;
    },
  },
  'an SMS to several candidates': {
    path: '/api/employer/view-candidate/employer-send-sms/',
    open: async () => (database = await openDatabase()),
    async tap() {
      database.candidatesData!.slice(0, 2).forEach(({ id }) => database.onToggleCheckbox(id));
      database.onClickBulkSMS();
      await database.sendBulkMessages();
      return isToastShown('Messages sent successfully');
    },
  },
};

const all = { ...traceable, ...untraceable };

/** The action that is tested. */
let action: Action;
/** How often the service has carried it out. */
let timesDone = 0;

const sentRequests = () => {
  const end = action.path.replace('*', '');
  return marketplace.requests.filter(({ method, path }) => method === 'POST' && `${path}/`.includes(end));
};

/** Taps the button once. `failure` and `look` say how the two requests of the action fail. */
async function tap(failure?: Failure, look?: Failure): Promise<boolean> {
  // Failures set up for the previous tap would otherwise still apply.
  marketplace.recover();
  if (look && action.look) marketplace.fail(action.look, { method: action.lookMethod ?? 'GET', ...look });
  if (failure) marketplace.fail(action.path, { method: 'POST', ...failure });
  toast.text = '';
  const before = sentRequests().length;
  const isDone = await action.tap();
  // With a lost answer the service has done its work, while a status such as 400 or 503 means that
  // it has not.
  const isWorking = !failure || Boolean(failure.lost);
  // Adds 0 if the app saw that the action was already done and sent nothing, and 2 if one tap sent
  // it twice.
  if (isWorking) timesDone += sentRequests().length - before;
  return isDone;
}

/** Delivers the last request, as a slow line does after the app has given up. */
async function arriveLate(): Promise<void> {
  // The request was recorded although it failed, so it can be delivered again with its own headers
  // and body.
  const { path, method, headers, body } = sentRequests().at(-1)!;
  marketplace.recover();
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  // These four belong to the old connection and body. fetch sets its own, and the length may
  // differ once the body is serialised again.
  const { host, connection, 'content-length': _, 'transfer-encoding': __, ...own } = headers;
  const answer = await fetch(process.env.EXPO_PUBLIC_MARKETPLACE_URL + path, { method, headers: own, body: text });
  expect(answer.ok).toBe(true);
  timesDone++;
}

/** Restarts the app: only data that is stored on the phone is left. */
async function restart(): Promise<void> {
  // Unlike begin(), this leaves localStorage alone, so what the app has noted there about a sent
  // action survives.
  forgetAccountData();
  signInAs(4211);
  await action.open();
}

const broken = { status: 503 };

async function begin(tested: Action): Promise<void> {
  // Otherwise a sent action that an earlier test left on the phone could affect this one.
  localStorage.clear();
  forgetAccountData();
  signInAs(4211);
  action = tested;
  timesDone = 0;
  await action.open();
}

describe.each(Object.entries(traceable))('%s', (_, tested) => {
  beforeEach(() => begin(tested));

  it('succeeds although its answer is lost', async () => {
    // Array elements are evaluated in order, so timesDone is read after the tap.
    expect([await tap({ lost: true }), timesDone]).toEqual([true, 1]);
  });

  it('can be sent again after a refusal, or if it has not arrived', async () => {
    // The 400 and the 503 leave the count at 0, so the third tap has to send, which makes it 1.
    expect([await tap({ status: 400 }), await tap(broken), await tap(), timesDone]).toEqual([false, false, true, 1]);
  });

  it('is not sent again if it arrives after the app has given up', async () => {
    expect(await tap(broken)).toBe(false);
    // The late request makes the count 1, and the next tap has to discover it instead of sending
    // another.
    await arriveLate();
    expect([await tap(), timesDone]).toEqual([true, 1]);
  });
});

/** Answers that don't show whether the action was carried out. */
const unclear = [broken, { body: {} }];

// Two unclear answers for each action. The untraceable ones have no look path that could fail, so
// both of their cases run the same way.
it.each(Object.entries(all).flatMap(([name, tested]) => unclear.map((look) => [name, look, tested] as const)))(
  '%s is sent again without a clear answer (%j) only if the employer agrees',
  async (_, look, tested) => {
    await begin(tested);
    expect(await tap({ lost: true }, look)).toBe(false);
    // Not awaited yet, because the tap itself waits for the answer to its question.
    const declined = tap(undefined, look);
    await answerQuestion(false);
    // Declining sends nothing, so the count stays 1; agreeing below makes it 2.
    expect([await declined, timesDone]).toEqual([false, 1]);
    const again = tap(undefined, look);
    await answerQuestion(true);
    expect([await again, timesDone]).toEqual([true, 2]);
  },
);

it.each(['a refund', 'a boost', 'a request for a call', 'an SMS to several candidates'])(
  '%s can be sent again on the next day without a question, even if the first answer was lost',
  async (name) => {
    await begin(all[name]!);
    expect(await tap({ lost: true }, broken)).toBe(false);
    const nextDay = Date.now() + 86_400_000;
    const clock = jest.spyOn(Date, 'now').mockReturnValue(nextDay);
    // Nothing answers a question here, so the tap would not finish if the app asked one.
    expect([await tap(), timesDone]).toEqual([true, 2]);
    clock.mockRestore();
  },
);

it.each(['a refund', 'a boost', 'an unlock', 'a comment'])(
  '%s is not sent again after a restart of the app',
  async (name) => {
    await begin(traceable[name]!);
    expect(await tap({ lost: true }, broken)).toBe(false);
    marketplace.recover();
    await restart();
    // A tap would pick another candidate once the first is unlocked, so for an unlock only the
    // count is checked after the restart.
    const isDone = name === 'an unlock' || (await tap());
    expect([isDone, timesDone]).toEqual([true, 1]);
  },
);

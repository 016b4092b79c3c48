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

interface Thing {
  /** What is sent, and what the look asks for. Without that nobody can tell what has come of it. */
  path: string;
  look?: string;
  lookMethod?: 'POST';
  /** Loads what its screen shows. */
  open(): unknown;
  /** One tap. Tells whether the employer has learned that it is done. */
  tap(): Promise<boolean>;
}

const isToldDone = (words: string) => toast.text === words;

let form: FormController;
let candidates: MatchedCandidateStore;
let comments: TipsCommentsStore;

/** Whatever would cost, create or change something twice over. */
const things: Record<string, Thing> = {
  'a job post': {
    path: '/api/employer/jobposting/add/',
    look: '/api/employer/jobposting/jobposts*',
    open() {
      // An older one has the same title, and unfinished ones fill the first page.
      marketplace.state.jobPosts[1]!.form.job_title = 'Cook';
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
      marketplace.state.jobPostTokens.set(phone_no, 'jpt-1');
      fillIn((form = new FormController()), { phone_no });
    },
    async tap() {
      jest.mocked(navigation.navigateAndReset).mockClear();
      await form.callCreatUserAPI();
      // After a lost answer only the account can be found. The sign-in opens then.
      return form.isPosted || jest.mocked(navigation.navigateAndReset).mock.calls.length > 0;
    },
  },
  'a refund': {
    path: '/api/employer/account/refund/initiate/',
    look: '/api/employer/account/refund/config/',
    open: () => getStore(HomeStore).populateRefundConfig(),
    async tap() {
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
      Object.assign(getStore(HomeStore), { boostJobId: 1001, boostData: { is_allowed: true, boosts_left: 2 } });
      await getStore(HomeStore).handleBoost();
      return isToldDone('Boosted successfully');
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
      ledger.createTransactionValue.amount = '77';
      await ledger.saveTransaction();
      return isToldDone('Transaction Successfully Added');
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
      return isToldDone('Payment Added');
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

const unseen: Record<string, Thing> = {
  'a request for a call': {
    path: '/api/employer/corporate/callback-requested/',
    open: () => (callback = new CallbackRequest()),
    async tap() {
      await callback.send();
      return callback.requested;
    },
  },
  'a message to several': {
    path: '/api/employer/view-candidate/employer-send-sms/',
    open: async () => (database = await openDatabase()),
    async tap() {
      database.candidatesData!.slice(0, 2).forEach(({ id }) => database.onToggleCheckbox(id));
      database.onClickBulkSMS();
      await database.sendBulkMessages();
      return isToldDone('Messages sent successfully');
    },
  },
};

/** How often the service has done the work. */
let done = 0;
let thing: Thing;

const sentRequests = () => {
  const end = thing.path.replace('*', '');
  return marketplace.requests.filter(({ method, path }) => method === 'POST' && `${path}/`.includes(end));
};

/** One tap while the service does what it is told to. */
async function tap(failure?: Failure, look?: Failure): Promise<boolean> {
  marketplace.recover();
  if (look && thing.look) marketplace.fail(thing.look, { method: thing.lookMethod ?? 'GET', ...look });
  if (failure) marketplace.fail(thing.path, { method: 'POST', ...failure });
  toast.text = '';
  const before = sentRequests().length;
  const isDone = await thing.tap();
  const isWorking = !failure || Boolean(failure.lost);
  if (isWorking) done += sentRequests().length - before;
  return isDone;
}

/** A slow service is at it still when the app has given up. */
async function arriveLate(): Promise<void> {
  const { path, method, headers, body } = sentRequests().at(-1)!;
  marketplace.recover();
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  const { host, connection, 'content-length': _, 'transfer-encoding': __, ...own } = headers;
  const answer = await fetch(process.env.EXPO_PUBLIC_MARKETPLACE_URL + path, { method, headers: own, body: text });
  expect(answer.ok).toBe(true);
  done++;
}

/** What the phone keeps outlives the app; what is in its memory doesn't. */
async function restart(): Promise<void> {
  forgetAccountData();
  signInAs(4211);
  await thing.open();
}

const broken = { status: 503 };

async function begin(one: Thing): Promise<void> {
  localStorage.clear();
  forgetAccountData();
  signInAs(4211);
  thing = one;
  done = 0;
  await thing.open();
}

describe.each(Object.entries(things))('%s', (_, one) => {
  beforeEach(() => begin(one));

  it('is done when only its answer gets lost', async () => {
    expect([await tap({ lost: true }), done]).toEqual([true, 1]);
  });

  it('can be sent again after a refusal, and when it never arrived', async () => {
    expect([await tap({ status: 400 }), await tap(broken), await tap(), done]).toEqual([false, false, true, 1]);
  });

  it('is found by the next tap when it arrives late', async () => {
    expect(await tap(broken)).toBe(false);
    await arriveLate();
    expect([await tap(), done]).toEqual([true, 1]);
  });
});

/** Looks that tell nothing. */
const silences = [broken, { body: {} }];

it.each(
  Object.entries({ ...things, ...unseen }).flatMap(([name, one]) => silences.map((look) => [name, look, one] as const)),
)('%s is sent twice only when nobody can tell (%j) and the employer says so', async (_, look, one) => {
  await begin(one);
  expect(await tap({ lost: true }, look)).toBe(false);
  const declined = tap(undefined, look);
  await answerQuestion(false);
  expect([await declined, done]).toEqual([false, 1]);
  const again = tap(undefined, look);
  await answerQuestion(true);
  expect([await again, done]).toEqual([true, 2]);
});

it.each(['a refund', 'a boost', 'a request for a call', 'a message to several'])(
  '%s of the next day is a new one, whatever has become of the first',
  async (name) => {
    await begin({ ...things, ...unseen }[name]!);
    expect(await tap({ lost: true }, broken)).toBe(false);
    const nextDay = Date.now() + 86_400_000;
    const clock = jest.spyOn(Date, 'now').mockReturnValue(nextDay);
    expect([await tap(), done]).toEqual([true, 2]);
    clock.mockRestore();
  },
);

/** Those whose form or button is the same after a restart. */
it.each(['a refund', 'a boost', 'an unlock', 'a comment'])('%s is found after a restart, too', async (name) => {
  await begin(things[name]!);
  expect(await tap({ lost: true }, broken)).toBe(false);
  marketplace.recover();
  await restart();
  const isDone = name === 'an unlock' || (await tap());
  expect([isDone, done]).toEqual([true, 1]);
});

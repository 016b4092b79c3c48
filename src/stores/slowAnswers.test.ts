/*
 * Sends requests through a marketplace whose answers take 3200 ms and checks that the stores and
 * helper functions still use each answer. The setup first loads what it needs at normal speed and
 * changes the marketplace's own records behind the forms' backs. Then delays are switched on, and
 * a table starts each request together with a check that its answer had an effect. The test passes
 * when no name is left in the list of lost answers.
 */
import { callAPIs } from '@/api/callAPIs';
import { getCompanyProfileData } from '@/api/endpoints/company';
import { GetUserInfo } from '@/api/GetUserInfo';
import { _rootStore } from '@/core/stores/rootStore';
import { getStore } from '@/core/stores/useStore';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../jest/signInAs';
import { generateOrder, paymentDetails } from './checkout/orderRequest';
import { saveProfileFields } from './companyProfile/saveProfile';
import { ConfirmDetailStore } from './confirmation/ConfirmDetailStore';
import { HomeStore } from './dashboard/HomeStore';
import { SupportChatStore } from './help/SupportChatStore';
import { FormController } from './jobForm/FormController';
import { checkDraft, isGone } from './jobForm/sendDrafts';
import { checkAccountStatus } from './restrictedAccess/checkAccountStatus';

// Starts every time limit at once. Unlike a browser, Node doesn't let requests wait for a free connection.
jest.mock('@/platform/connections', () => ({
  // Calls `onSend` before returning, so a request counts as sent as soon as it asks for a
  // connection. The returned release function has nothing to do, because no connection is held.
  takeConnection: (_: string, onSend: () => void) => {
    onSend();
    return () => {};
  },
}));

const marketplace = useMarketplace();
/** Longer (ms) than a page waits before it offers "Retry". */
const SLOW = 3200;

/** Opens a job for an edit, which another device changes meanwhile, and a draft, which another device posts. */
async function openForms() {
  // The edit reads job 1002 before the marketplace's copy changes, so its form still holds the
  // former address when it is sent.
  const [edit, draft] = [new FormController(), new FormController()];
  await edit.callGetJobByIdAPI(1002);
  await draft.continueDraft(501, () => true);
  edit.formInputJson.min_salary = '16000';
  edit.keepConfirmed(edit.formInputJson.phone_no);
  const job = marketplace.state.jobPosts.find(({ id }) => id === 1002)!;
  // The edit doesn't touch the address. Posting must therefore leave 'New office' in place, which
  // the 'job changed elsewhere' check looks for.
  job.form.address = 'New office';
  marketplace.state.drafts = [];
  return { edit, draft, job };
}

it('uses the answers to the app’s own requests even if they are slow', async () => {
  signInAs(4211);
  const home = getStore(HomeStore);
  await home.callGetJobsAPI();
  home.setActivateAction(1001, 'recharge_redirect');
  const { edit, draft, job } = await openForms();
  const form = new FormController();
  Object.assign(form.formInputJson, { city: 'delhi', location: 'Okhla' });
  const chat = getStore(SupportChatStore);
  const confirmation = new ConfirmDetailStore();
  confirmation.begin();
  const plan = { planName: '', amount: 5000, is_gst_enabled: false, offerId: 31, payment_category: 'hired', count: 3 };
  const employer = marketplace.state.employers.find(({ userId }) => userId === 4211)!;
  employer.isRestricted = true;
  await callAPIs(getCompanyProfileData());
  const company = employer.profile!;
  // Changed after the profile was loaded. The save below passes 'Food' as both the new and the
  // former industry, so just the company name differs and 'Catering' has to survive.
  company.industry_type = 'Catering';

  // Must come after the setup, or each loading step above would take 3200 ms too.
  marketplace.fail('*', { delay: SLOW });
  marketplace.fail('*/update/dialog/*', { delay: SLOW, body: { title: 'Update' } });
  // Building this table starts the requests, so they wait side by side instead of one after the
  // other. Each check runs once its own promise has settled, and gets the answer as its argument.
  const uses: Record<string, [ask: Promise<unknown>, isUsed: (answer: never) => unknown]> = {
    account: [home.callUserInfoAPI(), (isLoaded: boolean) => isLoaded],
    'account for a page': [GetUserInfo.fetchUserInfo(), () => GetUserInfo.status === 200],
    'side menu': [home.getProfileInfo(), (isLoaded: boolean) => isLoaded],
    update: [home.callCheckUpdateAPI(), () => home.showUpdateDialog],
    'account on hold': [checkAccountStatus(), () => _rootStore.restrictUserModalContent],
    chat: [chat.getFreshworksConfig(), () => chat.isLive],
    activation: [
      home.refreshActivateActionCurrentJobposts(),
      () => home.findJob(1001)?.on_activate_pressed_action !== 'recharge_redirect',
    ],
    'draft posted elsewhere': [checkDraft(draft.draftKey), isGone],
    'job changed elsewhere': [edit.callSendOTP(), () => edit.isPosted && job.form.address === 'New office'],
    'profile changed elsewhere': [
      saveProfileFields({ company_name: 'Blue', industry_type: 'Food' }, { company_name: '', industry_type: 'Food' }),
      () => company.company_name === 'Blue' && company.industry_type === 'Catering',
    ],
    'call days': [form.checkCallTimings(), () => form.showEmployerTimings],
    'sub-city': [form.getSubCities(), () => form.subCity],
    'confirmation of a job post': [confirmation.getConfirmDetail(1001), () => confirmation.confirmDetailData],
    'price of a hired plan': [
      generateOrder(plan, paymentDetails(plan, {})),
      ({ amount }: { amount?: number }) => amount === 5999,
    ],
  };
  // A check that fails yields its name and one that holds yields an empty array, which `flat`
  // removes. A failure thus names the answers that were lost.
  const lost = await Promise.all(
    Object.entries(uses).map(async ([name, [ask, isUsed]]) => (isUsed((await ask) as never) ? [] : name)),
  );
  expect(lost.flat()).toEqual([]);
});

/*
 * Checks which request the form sends to learn the reach of a job post, and which answer it keeps
 * when several requests overlap or one fails. The calls go through FormController, while
 * `marketplace` records the requests and can delay or drop an answer.
 */
import { forgetAccountData } from '@/core/session/accountData';
import * as toast from '@/core/showToast';
import { useMarketplace } from '@marketplace/testing';
import { FormController } from './FormController';

const marketplace = useMarketplace();
const showToast = jest.spyOn(toast, 'showToast').mockReturnValue();

const reach = '/api/iqt/get-candidates-reach-meter-config/';
let form: FormController;

beforeEach(() => {
  forgetAccountData();
  form = new FormController();
  Object.assign(form.formInputJson, { job_title: 'Cook', industry: 'cook', city: 'pune', experience: '1_2_years' });
});

const sent = () => marketplace.requests.findLast(({ path }) => path === reach)?.body;

it('sends the experience in the format of each form, and no request without a city', async () => {
  await form.setCandidateReachMeterConfig();
  expect(sent()).toMatchObject({ sector: 'cook', experience: '1_2_years' });

  form.newSkillsForm = true;
  await form.setCandidateReachMeterConfig();
  expect(sent()).toMatchObject({ min_experience: 0, max_experience: 6 });
  // toMatchObject accepts additional keys, so the absence of `experience` needs its own check.
  expect(sent()).not.toHaveProperty('experience');

  form.formInputJson.city = '';
  await form.setCandidateReachMeterConfig();
  // The third call returns before it sends anything, because an empty city leaves the request
  // undefined.
  expect(marketplace.requests.filter(({ path }) => path === reach)).toHaveLength(2);
});

it('ignores a late answer to an earlier request, and keeps the last answer after a failure', async () => {
  marketplace.fail(reach, { status: 200, delay: 100, body: { reach_percentage: 1 } });
  const early = form.setCandidateReachMeterConfig();
  // The first request has to reach the server before `recover`, or it would get the normal answer
  // instead of the delayed 1.
  await new Promise((resolve) => setTimeout(resolve, 30));
  marketplace.recover(reach);
  await form.setCandidateReachMeterConfig();
  const { reach_percentage } = form.reach_meter_config;
  await early;
  expect(form.reach_meter_config.reach_percentage).toBe(reach_percentage);
  expect(reach_percentage).not.toBe(1);

  marketplace.fail(reach, { drop: true });
  await form.setCandidateReachMeterConfig();
  // The dropped request leaves the earlier percentage in place and only shows a toast.
  expect(form.reach_meter_config.reach_percentage).toBe(reach_percentage);
  expect(showToast.mock.calls).toEqual([['Something went wrong']]);
});

import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness/flow';
import { enterPhoneNumber, signIn, startHiring } from './harness/signIn';

/** Phone number of a test employer with an even id. Unfinished job posts are only kept for even ids. */
const EMPLOYER = '9876543211';
const NEW_PHONE = '8123456789';

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click();

async function pickTitle(page: Page, typed: string, title: string): Promise<void> {
  await page.getByLabel('I Want To Hire A').fill(typed);
  await press(page, title);
}

/** Fills in step 2 of the form for a delivery job. */
async function describeCandidates(page: Page): Promise<void> {
  await page.getByText('2/3').waitFor();
  await press(page, /^Minimum Experience/);
  await press(page, '1 year');
  await press(page, '3 years');
  await page.getByLabel('Type to search for skills').fill('Route');
  const suggestion = await page.getByRole('button', { name: 'Add + Route' }).elementHandle();
  await page.waitForFunction((box) => box!.getBoundingClientRect().bottom < innerHeight, suggestion);
  await press(page, 'Route knowledge');
  await page.getByRole('checkbox', { name: '2 wheeler' }).click();
  const deposit = page.getByRole('radiogroup', { name: /security deposit/ });
  await deposit.getByRole('radio', { name: 'No' }).click();
}

/** Fills in steps 1 and 2 of the form for a delivery job, except for the days on which candidates may call. */
async function describeJob(page: Page): Promise<void> {
  await pickTitle(page, 'deliv', 'Delivery Boy');
  await page.getByLabel('No Of Staff I Need').fill('3');
  await press(page, 'Next');
  await describeCandidates(page);
}

flow('An employer posts a job, edits it, and continues one that was left unfinished', async ({ page, marketplace }) => {
  marketplace.state.reviewTime = 60_000;
  await startHiring(page);
  await signIn(page, EMPLOYER);
  await page.getByRole('tab', { name: 'POST JOB' }).click();
  await press(page, 'Next');
  await page.getByText('Please enter job title').waitFor();
  await describeJob(page);
  await choose(page, 'Everyday');
  await press(page, 'Next');
  await page.getByText('3/3').waitFor();
  await press(page, 'Submit');

  await page.getByText('Job sent to approval').waitFor();
  await page.getByLabel('Minimum Age').fill('21');
  await page.getByLabel('Maximum Age').fill('40');
  await press(page, 'Update job post');
  await page.getByText('Your job post has been sent').waitFor();
  await page.keyboard.press('Escape');
  await page.getByText('Under Review').waitFor();

  const heading = (name: string, level: number) => page.getByRole('heading', { name, level }).first().waitFor();
  await heading('Job List', 1);
  await heading('Delivery Boy', 2);
  await page.getByRole('button', { name: 'Edit' }).first().click();
  await heading('EDIT JOB', 1);
  await page.getByLabel('No Of Staff I Need').fill('5');
  await press(page, 'Next');
  await page.getByText('2/3').waitFor();
  await press(page, 'Next');
  await press(page, 'Submit');
  await press(page, 'Skip');
  await page.getByRole('tab', { name: 'POST JOB' }).waitFor();
  const { form } = marketplace.state.jobPosts[0]!;
  assert.deepEqual(
    [form.job_title, form.no_of_openings, form.age],
    ['Delivery Boy', '5', { min_age: '21', max_age: '40' }],
  );

  await page.getByRole('tab', { name: 'POST JOB' }).click();
  await pickTitle(page, 'tele', 'Telecaller');
  await page.getByLabel('No Of Staff I Need').fill('7');
  await press(page, 'Back');
  await page.getByText('Telecaller', { exact: true }).waitFor();
  await press(page, 'Continue Job Post');
  await page.getByText('1/3').waitFor();
  assert.equal(await page.getByLabel('No Of Staff I Need').inputValue(), '7');
});

flow('Late answers do not move the questions of the job form', async ({ page, marketplace }) => {
  const top = async (label: string) => (await page.getByLabel(label).boundingBox())?.y;
  const banner = page.getByText('100% Money Back Guarantee').filter({ visible: true });
  await startHiring(page);
  await signIn(page, EMPLOYER);
  marketplace.failures.fail('*', { delay: 700 });
  await page.getByRole('tab', { name: 'POST JOB' }).click();
  const offer = page.waitForResponse(/refund\/config.*job_post_form/);
  await page.getByLabel('I Want To Hire A').tap();
  const openings = await top('No Of Staff I Need');
  await offer;
  await page.waitForTimeout(100);
  assert.equal(await top('No Of Staff I Need'), openings);

  await pickTitle(page, 'deliv', 'Delivery Boy');
  await page.getByLabel('No Of Staff I Need').fill('3');
  await press(page, 'Next');
  await page.getByText('2/3').waitFor();
  const description = await top('Describe the job role');
  await page.getByText(/candidates fit/).waitFor();
  await page.getByText('Suggested Skills').waitFor();
  await page.getByText('Relevant').first().waitFor();
  assert.equal(await top('Describe the job role'), description);

  await press(page, 'Previous');
  await page.getByText('1/3').waitFor();
  assert.equal(await banner.count(), 1);
});

flow('The job form scrolls to the first error, also after a field with an error has gone', async ({ page }) => {
  await startHiring(page);
  await signIn(page, EMPLOYER);
  await page.getByRole('tab', { name: 'POST JOB' }).click();
  await page.setViewportSize({ width: 320, height: 640 });
  const error = page.getByText('Please select a department');
  for (const title of ['Shop helper', 'Packing helper']) {
    await page.getByLabel('I Want To Hire A').clear();
    await page.getByLabel('I Want To Hire A').pressSequentially(title);
    await page.getByLabel('No Of Staff I Need').fill('3');
    await press(page, 'Next');
    await error.waitFor();
    await page.waitForFunction((text) => text!.getBoundingClientRect().top > 100, await error.elementHandle());
  }
});

flow('"Submit" leads back to a question that has appeared after its step was left', async ({ page }) => {
  await startHiring(page);
  await signIn(page, EMPLOYER);
  let answer = () => {};
  const isSubmitted = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/jobpostconfiguration', (route) => isSubmitted.then(() => route.continue()));
  await page.getByRole('tab', { name: 'POST JOB' }).click();
  await describeJob(page);
  await press(page, 'Next');
  await page.getByText('3/3').waitFor();
  await press(page, 'Submit');
  answer();
  const error = await page.getByText('Please select one from above').elementHandle();
  await page.waitForFunction((text) => text!.getBoundingClientRect().bottom < innerHeight, error);
  await choose(page, 'Everyday');
  await press(page, 'Next');
  await press(page, 'Submit');
  await page.getByText('Job sent to approval').waitFor();
});

flow('The job form keeps its content after a link and a reload', async ({ page, marketplace }) => {
  await startHiring(page);
  await signIn(page, EMPLOYER);
  await page.getByRole('tab', { name: 'POST JOB' }).click();
  await pickTitle(page, 'tele', 'Telecaller');
  await page.getByLabel('No Of Staff I Need').fill('7');
  await press(page, 'Next');
  await page.getByText('2/3').waitFor();
  await press(page, /^Minimum Experience/);
  await press(page, '1 year');
  await press(page, '3 years');

  const { phone, state } = marketplace;
  const { id } = state.jobPosts.find(({ employerId }) => employerId === 4212)!;
  const params = encodeURIComponent(`{'draft_id':${state.drafts[0]!.id}}`);
  const waysBack = [
    () => press(page, 'Back'),
    // The link to a new job post brings the open form to the front, and opens no second one.
    () =>
      phone.send({
        type: 'link',
        kind: 'attribution',
        url: `https://zentrovia.example/?activity=postjob&params=${params}&hash=hash-4212`,
      }),
  ];
  for (const comeBack of waysBack) {
    phone.send({ type: 'link', kind: 'dynamic', url: `https://zentrovia.example/jobposts/edit/${id}` });
    await page.getByText('EDIT JOB').waitFor();
    await comeBack();
    await page.getByText('2/3').filter({ visible: true }).waitFor();
    await page.getByRole('button', { name: /^Minimum Experience.*1 year/ }).waitFor();
  }

  await page.getByLabel('Describe the job role').fill('Calls customers');
  await page.reload();
  await press(page, 'Continue Job Post');
  await page.getByText('1/3').waitFor();
  assert.equal(await page.getByLabel('I Want To Hire A').inputValue(), 'Telecaller');
  assert.equal(await page.getByLabel('No Of Staff I Need').inputValue(), '7');
  await press(page, 'Next');
  await page.getByRole('button', { name: /^Minimum Experience.*1 year/ }).waitFor();
  assert.equal(await page.getByLabel('Describe the job role').inputValue(), 'Calls customers');
});

flow(
  'A slow response affects only the job form it belongs to, even if a link has opened another form above',
  async ({ page, marketplace }) => {
    const { failures, phone, requests, state } = marketplace;
    const ADD_PATH = '/api/employer/jobposting/add/';
    const { id } = state.jobPosts.find(({ employerId }) => employerId === 4212)!;
    const editPath = (job: number) => `/api/employer/jobposting/edit/${job}`;
    const openOtherForm = async () => {
      phone.send({ type: 'link', kind: 'dynamic', url: `https://zentrovia.example/jobposts/edit/${id}` });
      await page.getByText('EDIT JOB').waitFor();
    };
    const waitForRequest = async (path: string, method: string) => {
      while (!requests.some((request) => request.path === path && request.method === method))
        await page.waitForTimeout(50);
    };

    await startHiring(page);
    await signIn(page, EMPLOYER);
    await page.getByRole('tab', { name: 'POST JOB' }).click();
    await describeJob(page);
    await choose(page, 'Everyday');
    await press(page, 'Next');
    failures.fail(ADD_PATH, { delay: 4000 });
    await press(page, 'Submit');
    await waitForRequest(ADD_PATH, 'POST');
    await openOtherForm();
    await page.getByLabel('No Of Staff I Need').filter({ visible: true }).fill('9');
    await page.getByText('Job posted successfully').waitFor();
    assert.equal(await page.getByLabel('No Of Staff I Need').filter({ visible: true }).inputValue(), '9');
    await press(page, 'Back');
    await press(page, 'YES');

    const posted = state.jobPosts[0]!;
    await page.getByText('Job sent to approval').waitFor();
    await page.getByLabel('Minimum Age').fill('21');
    await page.getByLabel('Maximum Age').fill('40');
    failures.fail(editPath(posted.id), { delay: 5000 });
    await press(page, 'Update job post');
    await waitForRequest(editPath(posted.id), 'PUT');
    await openOtherForm();
    await page.getByLabel('No Of Staff I Need').filter({ visible: true }).fill('8');
    await press(page, 'Next');
    await page.getByText('2/3').filter({ visible: true }).waitFor();
    await press(page, 'Next');
    await press(page, 'Submit');
    await page.getByText('Job edited successfully').waitFor();
    await page.getByText('Your job post has been sent').waitFor();
    const edited = state.jobPosts.find((job) => job.id === id)!;
    assert.deepEqual(
      [posted, edited].map(({ form }) => [form.job_title, form.no_of_openings, form.age]),
      [
        ['Delivery Boy', '3', { min_age: '21', max_age: '40' }],
        [edited.form.job_title, '8', undefined],
      ],
    );
  },
);

flow('A new employer gets an account by posting a first job', async ({ page, marketplace }) => {
  marketplace.state.reviewTime = 60_000;
  await startHiring(page);
  const verifyNumber = async () => {
    await enterPhoneNumber(page, NEW_PHONE);
    await page.getByLabel('Enter OTP 1').waitFor();
    await page
      .getByLabel('Enter OTP 1')
      .fill(marketplace.state.messages.find(({ phone }) => phone === NEW_PHONE)?.otp ?? '');
    await press(page, 'Post your first job for free');
  };
  await verifyNumber();
  await pickTitle(page, 'deliv', 'Delivery Boy');
  await press(page, 'Back');
  await verifyNumber();
  await page.getByLabel('No Of Staff I Need').fill('2');
  await page.reload();
  await verifyNumber();
  await page.getByLabel('No Of Staff I Need').waitFor();
  const typed = ['I Want To Hire A', 'No Of Staff I Need'].map((label) => page.getByLabel(label).inputValue());
  assert.deepEqual(await Promise.all(typed), ['Delivery Boy', '2']);
  await press(page, /^In The City/);
  await press(page, 'Delhi');
  await press(page, /^For The Locality/);
  await page.getByLabel('Search').fill('okh');
  await press(page, 'Okhla');
  await page.getByLabel('No Of Staff I Need').fill('1');
  await press(page, 'Next');
  await describeCandidates(page);
  await choose(page, 'Monday to Friday');
  await press(page, 'Next');

  await page.getByLabel('Name Of My Company').fill('Rosy Bakery');
  await page.getByLabel('Contact Person').fill('Rosy');
  await page.getByLabel('Email Id').fill('rosy@example.test');
  await page.getByLabel('My Company Address').fill('12 Okhla Market Road');
  await press(page, 'Submit');

  await page.getByLabel('Password', { exact: true }).fill('bakery123');
  await page.getByLabel('Confirm Password', { exact: true }).fill('bakery123');
  await press(page, 'Submit');
  await press(page, 'Skip');
  await press(page, 'No, I’m not interested');
  await press(page, 'No thanks, Skip');
  await page.getByText('Under Review').waitFor();
  await page.reload();
  await page.getByText('Delivery Boy', { exact: true }).waitFor();
});

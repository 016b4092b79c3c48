/*
 * Works through one job's candidates in the older lists, where the tabs Database, Unlocked and
 * Responses each keep their own filter and content. The flow moves between the tabs, contacts and
 * rejects a candidate, and then arrives once more through a link. At the end it compares the
 * visited tabs with the events that the marketplace received, so adding or removing a change of
 * tab also changes that expected list.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { EventEnvelope } from '@/core/events/MetabaseEventModel';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';

/** Test employer for whom an experiment opens the older candidate lists instead of the candidate database. */
const PHONE = '9876543212';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

/** Names of the candidates in the selected tab, in order. */
const names = async (page: Page) => {
  // Each candidate has a Whatsapp button whose label ends with the name, so the labels give the
  // names in the order of the list.
  const labels = await page
    .getByRole('button', { name: /^Whatsapp, / })
    .evaluateAll((buttons) => buttons.map((button) => button.getAttribute('aria-label') ?? ''));
  return labels.map((label) => label.replace('Whatsapp, ', ''));
};

async function filter(page: Page, choice: string) {
  // The exact name matters: once a filter is set, the button is called “Filter, applied” and isn't
  // found here. The function therefore works once for each tab.
  const button = page.getByRole('button', { name: 'Filter', exact: true });
  // The tab has to finish sliding in.
  await page.waitForFunction((element) => element!.getBoundingClientRect().left > 0, await button.elementHandle());
  await button.click();
  await page.locator('[role="slider"][aria-valuenow="60"]').waitFor();
  await page.getByRole('checkbox', { name: choice, exact: true }).click();
  await press(page, 'APPLY');
  await page.getByRole('button', { name: 'Filter, applied' }).waitFor();
}

flow('An employer works through a job’s candidates', async ({ page, marketplace }) => {
  await page.context().route(/whatsapp/, (route) => route.fulfill({ body: '' }));
  await startHiring(page);
  await signIn(page, PHONE);
  await press(page, 'Unlock Database');
  await page.getByText('Hiring using database').waitFor();
  await press(page, 'Close');
  await page.getByRole('tab', { name: 'Unlocked' }).click();
  await page.getByText('No candidates are available for this job right now').waitFor();
  await page.getByRole('tab', { name: 'Database' }).click();

  await filter(page, 'Female');
  assert.equal(await page.getByText('Male', { exact: true }).count(), 0);
  const women = await names(page);
  const [first = ''] = women;

  await page.getByRole('tab', { name: 'Responses' }).click();
  await filter(page, 'Graduate');
  await page.getByRole('tab', { name: 'Database' }).click();
  // A filter in Responses must leave the list in Database as it was, with the same names in the
  // same order.
  assert.deepEqual(await names(page), women);
  // One request loaded the first page without the filter and one with it. Another offset would
  // mean that a further page was loaded, and a third entry that coming back to the tab loaded it
  // again.
  const pages = marketplace.requests.filter(({ path }) => path.endsWith('/matched/')).map(({ query }) => query.offset);
  assert.deepEqual(pages, ['0', '0'], 'More candidates were loaded without scrolling.');

  const chat = page.waitForEvent('popup');
  await press(page, `Whatsapp, ${first}`);
  const { searchParams } = new URL((await chat).url());
  assert.match(searchParams.get('phone') ?? '', /^91\d{10}$/);
  assert.match(searchParams.get('text') ?? '', new RegExp(`^Hello ${first},\n`));
  // Opening the chat reveals the phone number, so it must have unlocked this candidate and no
  // other.
  assert.equal(marketplace.state.contacts.filter(({ unlockedAt }) => unlockedAt).length, 1);

  await page.getByRole('tab', { name: 'Unlocked' }).click();
  await press(page, `Status of ${first}: Unlocked`);
  await press(page, 'Rejected');
  await page.getByRole('checkbox', { name: 'Candidate not relevant' }).click();
  await press(page, 'Submit');
  await page.getByText('Updated Status successfully').first().waitFor();
  await page.getByRole('button', { name: `Status of ${first}: Rejected` }).waitFor();

  const link = "https://zentrovia.example/?activity=viewcandidates&params={'id':3001,'tab':'contacted'}&hash=hash-4213";
  marketplace.phone.send({ type: 'link', kind: 'attribution', url: link });
  await page.getByRole('tab', { name: 'Responses', selected: true }).waitFor();
  // Collects the tab of each landing event in the order received. Other events add an empty array,
  // which flatMap leaves out.
  const landings = () =>
    (marketplace.state.events as Partial<EventEnvelope>[]).flatMap(({ event_name, attributes }) =>
      event_name === 'land_on_view_candidates' ? attributes?.tab_type : [],
    );
  // Events may reach the marketplace later than the page shows the tab, so this waits until all
  // seven are there.
  while (landings().length < 7) await page.waitForTimeout(50);
  // The visits in order: the list opens on Database, then Unlocked, Database, Responses, Database,
  // Unlocked, and at last Responses through the link. In the events, Database is called matched
  // and Responses contacted.
  assert.deepEqual(landings(), ['matched', 'unlocked', 'matched', 'contacted', 'matched', 'unlocked', 'contacted']);

  await press(page, 'Back');
  await page.getByRole('tab', { name: 'JOBS' }).waitFor();
});

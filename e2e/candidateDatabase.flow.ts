/*
 * Takes one employer through the candidate database: search, filters, pages, a single and a bulk
 * unlock, feedback and export. What the page shows is compared with the contacts that the
 * simulated marketplace holds as unlocked. The order matters, since the candidates picked from the
 * second page are used to the end, and the expected numbers of unlocks add up from step to step.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

/** Names of the listed candidates, in order. */
const names = (page: Page) =>
  page
    .getByRole('checkbox', { name: /^Select (?!all)/ })
    .evaluateAll((boxes) => boxes.map((box) => box.getAttribute('aria-label')?.replace('Select ', '')));

/** Number of candidates, as shown in the selected tab. */
const count = async (page: Page) =>
  Number(/\d+/.exec((await page.getByRole('tab', { selected: true }).textContent()) ?? '')?.[0]);

flow('An employer searches the candidate database', async ({ page, marketplace }) => {
  // Answers the chat pages with an empty body, without the network. The route is set on the
  // context because the chat opens in a new page, which a route on this page wouldn't cover.
  await page.context().route(/whatsapp/, (route) => route.fulfill({ body: '' }));
  await startHiring(page);
  await signIn(page);
  await press(page, 'Dismiss');
  await press(page, 'Unlock Database');
  await page.getByText('Rating the Recommendations').waitFor();
  await press(page, 'Close');
  const all = await count(page);

  await page.getByLabel('Search candidates').fill('an');
  await press(page, 'Search');
  await page.getByRole('button', { name: 'Clear search' }).waitFor();
  await page.getByRole('checkbox').first().waitFor();
  assert((await count(page)) < all);
  await press(page, 'Clear search');
  await page.getByRole('tab', { name: `Database (${all})` }).waitFor();

  await press(page, 'Filters');
  await press(page, 'Gender');
  await page.getByRole('checkbox', { name: 'Female' }).click();
  const plans = 'https://zentrovia.example/?activity=pricing&hash=hash-4211';
  // The link opens the plans above the filters while Female is chosen but not applied. After going
  // back, the choice must still be there for Apply.
  marketplace.phone.send({ type: 'link', kind: 'attribution', url: plans });
  await page
    .getByRole('button', { name: /^Buy Now/ })
    .first()
    .waitFor();
  await press(page, 'Back');
  await press(page, 'Apply');
  await page
    .getByText(/^Female/)
    .first()
    .waitFor();
  // The pattern is bound to the start and to the capital letter, so it doesn't match Female.
  assert.equal(await page.getByText(/^Male/).count(), 0);
  await press(page, 'Filters');
  await press(page, 'Reset');
  await page.getByText(/^Male/).first().waitFor();

  const firstPage = await names(page);
  await press(page, 'Next page');
  await page.getByRole('button', { name: 'Page 2', exact: true }).waitFor();
  await page.getByRole('checkbox').first().waitFor();
  const [first = '', second = '', third = ''] = await names(page);
  assert(!firstPage.includes(first) || first !== firstPage[0]);

  await press(page, 'View Phone Number');
  await page.getByRole('button', { name: new RegExp(`^\\d{10}, ${first}`) }).waitFor();
  await press(page, 'Message');
  // The wait starts before the press, because the new page could otherwise open unnoticed.
  const chat = page.waitForEvent('popup');
  await press(page, 'WhatsApp');
  const { searchParams } = new URL((await chat).url());
  assert.match(searchParams.get('phone') ?? '', /^91\d{10}$/);
  assert.match(searchParams.get('text') ?? '', new RegExp(`^Hello ${first},\n`));

  await press(page, /candidate status/);
  await press(page, 'Rejected');
  await page.getByRole('checkbox', { name: 'Candidate not relevant' }).click();
  await press(page, 'Submit');
  await page.getByText('Thank you for your feedback').first().waitFor();
  await page.getByRole('button', { name: 'Select candidate status: Rejected' }).waitFor();

  // Counts on the simulated server, so an unlock that just the page shows isn't counted.
  const unlocked = () => marketplace.state.contacts.filter(({ unlockedAt }) => unlockedAt).length;
  for (const name of [second, third]) await page.getByRole('checkbox', { name: `Select ${name}` }).click();
  await press(page, /^Bulk Reach Out/);
  await press(page, 'Bulk unlock');
  // One candidate was unlocked alone and two in bulk, which makes 3.
  await page.getByRole('tab', { name: 'Unlocked (3)' }).waitFor();
  assert.equal(unlocked(), 3);

  await page.getByRole('checkbox', { name: `Select ${first}` }).click();
  const bar = await page.getByRole('button', { name: 'Export' }).elementHandle();
  // The bar counts as shown when its lower edge is within the window. The comparison with <= is
  // evaluated before ===, so its result is compared with the wanted state.
  const waitForBar = (isShown: boolean) =>
    page.waitForFunction(
      ([button, shown]) => button && button.getBoundingClientRect().bottom <= innerHeight === shown,
      [bar, isShown] as const,
    );
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 300);
  // Scrolling moves the bar out of the window, and it must come back without another action.
  await waitForBar(false);
  await waitForBar(true);
  const download = page.waitForEvent('download', { timeout: 20_000 });
  await press(page, 'Export');
  assert.match((await download).suggestedFilename(), /^zentrovia_candidate_export_\d+-\d+-\d{4}\.csv$/);
  // The exported candidate was unlocked before, so the number must still be 3.
  assert.equal(unlocked(), 3);

  await press(page, 'Back');
  await page.getByRole('tab', { name: 'JOBS' }).waitFor();
});

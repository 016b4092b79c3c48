import assert from 'node:assert/strict';
import type { Locator, Page, Route } from 'playwright-core';
import { flow } from './harness/flow';
import { enterPassword, enterPhoneNumber, signIn, startHiring } from './harness/signIn';
import { until } from './harness/until';

/** Also under the addresses of later tries. */
const codeOf = (name: string) => `**/${name}-*.js*`;

/** A network that asks for a sign-in, or a host that has no such file, answers with a page. */
const answerWithPage = (route: Route) => route.fulfill({ contentType: 'text/html', body: '<h1>Welcome</h1>' });

/** Keeps the code of a screen back, until the result is called. */
async function holdCode(page: Page, name: string): Promise<() => void> {
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route(codeOf(name), (route) => released.then(() => route.continue()));
  return release;
}

/** Where a title stands, and on what colour. */
const look = (title: Locator) =>
  title.evaluate((element) => {
    const { x, y, height } = element.getBoundingClientRect();
    let bar: Element | null = element;
    while (bar && getComputedStyle(bar).backgroundColor === 'rgba(0, 0, 0, 0)') bar = bar.parentElement;
    return [x, y, height, bar && getComputedStyle(bar).backgroundColor];
  });

flow('A screen whose code is on its way has its header already', async ({ page }) => {
  const stays = async (name: string, showRest: () => void) => {
    await page.getByLabel('Loading').last().waitFor();
    const title = page.getByRole('heading', { name }).last();
    const early = await look(title);
    await title.evaluate((element) => element.setAttribute('data-early', ''));
    showRest();
    await page.locator('[data-early]').waitFor({ state: 'detached' });
    assert.deepEqual(await look(title), early, name);
  };

  await startHiring(page);
  const showHome = await holdCode(page, 'DrawerNavigator');
  await enterPhoneNumber(page);
  await enterPassword(page);
  await stays('Job List', showHome);
  await page.getByRole('button', { name: 'Dismiss' }).click();

  for (const [tab, code, title] of [
    ['POST JOB', 'FormMain', 'POST JOB'],
    ['RECHARGE', 'Pricing', 'Pricing'],
    ['SUPPORT', 'HelpNSupport', 'Help and Support'],
    ['ANALYTICS', 'Analytics', 'Hiring Analytics'],
  ] as const) {
    const showRest = await holdCode(page, code);
    await page.getByRole('tab', { name: tab }).click();
    await stays(title, showRest);
    await page.goBack();
  }
});

flow('A screen whose code can’t be loaded leads back, and comes with the next try', async ({ page }) => {
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  const open = () => page.getByRole('button', { name: 'Notifications' }).click();
  const goBack = () => page.getByRole('button', { name: 'Back', exact: true }).click();
  const retry = page.getByRole('button', { name: 'Retry' });

  await page.route(codeOf('NotificationHistory'), (route) => route.abort());
  await open();
  await page.getByText('Internet connection seems missing').waitFor();
  await goBack();
  await open();
  await retry.waitFor();
  await page.unroute(codeOf('NotificationHistory'));
  await retry.click();
  await page.getByText('Once you receive a new notification').waitFor();
  await goBack();

  // Its own code and what it shares with others.
  await page.route(codeOf('Analytics'), answerWithPage);
  await page.route(codeOf('shared'), answerWithPage);
  await page.getByRole('tab', { name: 'ANALYTICS' }).click();
  await retry.waitFor();
  await page.unroute(codeOf('Analytics'));
  await page.unroute(codeOf('shared'));
  await retry.click();
  await page.getByText('Total Jobs Live').waitFor();
});

flow('A page without the app’s first scripts says so, and begins anew', async ({ page }) => {
  const headline = page.getByText("India's #1");
  await headline.waitFor();
  // The page of a hotel's network is no script, which the browser would report.
  await page.addInitScript(() => addEventListener('error', (event) => event.preventDefault()));
  for (const answer of [(route: Route) => route.abort(), answerWithPage]) {
    await page.route(codeOf('index'), answer);
    await page.reload();
    await page.getByText('Internet connection seems missing').waitFor();
    await page.unroute(codeOf('index'));
    await page.getByRole('link', { name: 'Retry' }).click();
    await headline.waitFor();
  }

  await page.route(codeOf('shared'), (route) => route.abort());
  await page.reload();
  const retry = page.getByRole('button', { name: 'Retry' });
  await retry.waitFor();
  await page.unroute(codeOf('shared'));
  await retry.click();
  await headline.waitFor();
});

flow('Once a new version is published, a screen whose code is gone comes with that', async ({ page, marketplace }) => {
  const retry = page.getByRole('button', { name: 'Retry' });
  const publish = () =>
    page.route(
      page.url(),
      async (route) => {
        const answer = await route.fetch();
        await route.fulfill({ response: answer, body: (await answer.text()).replaceAll('/index-', '/newer-') });
      },
      { times: 1 },
    );
  const beginsAnew = async (tap: () => Promise<void>) => {
    const restarted = page.waitForEvent('framenavigated');
    await tap();
    await restarted;
    await page.getByRole('tab', { name: 'JOBS' }).waitFor();
  };
  const open = () => page.getByRole('button', { name: 'Notifications' }).click();

  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  for (const name of ['CompanyProfile', 'NotificationHistory'])
    await page.route(codeOf(name), (route) => route.fulfill({ status: 404 }));
  await publish();

  // Not while somebody writes.
  await page.getByRole('tab', { name: 'POST JOB' }).click();
  await page.getByLabel('I Want To Hire A').fill('Tail');
  const url = 'https://zentrovia.example/?activity=profile&hash=hash-4211';
  marketplace.phone.send({ type: 'link', kind: 'attribution', url });
  await retry.waitFor();
  await page.goBack();
  assert.equal(await page.getByLabel('I Want To Hire A').inputValue(), 'Tail');
  await page.goBack();

  await beginsAnew(open);
  // A second time within a minute it does so only for who asks.
  await publish();
  await open();
  await retry.waitFor();
  await beginsAnew(() => retry.click());
});

flow('What is opened after the home comes by itself, unless the employer saves data', async ({ page }) => {
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  const arePlansAsked = () => asked.some((address) => address.includes('/Pricing-'));

  await startHiring(page);
  await signIn(page);
  await until(arePlansAsked);

  asked.length = 0;
  await page.addInitScript(() => Object.defineProperty(navigator, 'connection', { value: { saveData: true } }));
  await page.reload();
  await page.getByText('Delivery Boy').waitFor();
  await page.waitForTimeout(3000);
  assert(!arePlansAsked());
});

/*
 * Checks how the app copes when the scripts of its screens are slow, unreachable, replaced or
 * fetched ahead of time. Routes set on the page hold back, break or rewrite those scripts, and
 * have to be in place before the tap or reload that requests them. A flow then removes the route
 * and retries, or watches the app reload. Script names are matched by their beginning, as the rest
 * varies.
 */
import assert from 'node:assert/strict';
import type { Locator, Page, Route } from 'playwright-core';
import { flow } from './harness/flow';
import { enterPassword, enterPhoneNumber, signIn, startHiring } from './harness/signIn';
import { until } from './harness/until';

/** URLs of the script with a screen's code. Retries add a query to them. */
const codeOf = (name: string) => `**/${name}-*.js*`;

/** Responds with a web page instead of a script, like the login page of a public Wi-Fi or a host without that file. */
const respondWithPage = (route: Route) => route.fulfill({ contentType: 'text/html', body: '<h1>Welcome</h1>' });

/** Delays the code of a screen until the returned function is called. */
async function delayCode(page: Page, name: string): Promise<() => void> {
  // The promise runs its callback at once, so `release` is already the real resolver when it's
  // returned. Once called, the promise stays resolved, and later requests for the script pass
  // without delay.
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route(codeOf(name), (route) => released.then(() => route.continue()));
  return release;
}

/** Position of a title, and the colour behind it. */
const appearanceOf = (title: Locator) =>
  title.evaluate((element) => {
    const { x, y, height } = element.getBoundingClientRect();
    let bar: Element | null = element;
    // A computed colour of `rgba(0, 0, 0, 0)` means transparent, so this climbs to the nearest
    // ancestor that paints something. If none does, the colour is null.
    while (bar && getComputedStyle(bar).backgroundColor === 'rgba(0, 0, 0, 0)') bar = bar.parentElement;
    return [x, y, height, bar && getComputedStyle(bar).backgroundColor];
  });

flow('A screen shows its header while its code is still loading', async ({ page }) => {
  const expectSameHeader = async (name: string, showRest: () => void) => {
    await page.getByLabel('Loading').last().waitFor();
    const title = page.getByRole('heading', { name }).last();
    const early = await appearanceOf(title);
    // Marks the heading of the loading screen. When the real screen replaces it, the marked
    // element leaves the page. Without the mark, the second measurement could read the early
    // heading again and prove nothing.
    await title.evaluate((element) => element.setAttribute('data-early', ''));
    showRest();
    await page.locator('[data-early]').waitFor({ state: 'detached' });
    assert.deepEqual(await appearanceOf(title), early, name);
  };

  await startHiring(page);
  // Set before logging in, as the home's script may be requested as soon as the password is
  // accepted.
  const showHome = await delayCode(page, 'DrawerNavigator');
  await enterPhoneNumber(page);
  await enterPassword(page);
  await expectSameHeader('Job List', showHome);
  await page.getByRole('button', { name: 'Dismiss' }).click();

  for (const [tab, code, title] of [
    ['POST JOB', 'FormMain', 'POST JOB'],
    ['RECHARGE', 'Pricing', 'Pricing'],
    ['SUPPORT', 'HelpNSupport', 'Help and Support'],
    ['ANALYTICS', 'Analytics', 'Hiring Analytics'],
  ] as const) {
    const showRest = await delayCode(page, code);
    await page.getByRole('tab', { name: tab }).click();
    await expectSameHeader(title, showRest);
    // Returns to the home, so that each tab is opened from the same place.
    await page.goBack();
  }
});

flow('A screen whose code can’t be loaded can be closed or retried', async ({ page }) => {
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  const open = () => page.getByRole('button', { name: 'Notifications' }).click();
  const goBack = () => page.getByRole('button', { name: 'Back', exact: true }).click();
  const retry = page.getByRole('button', { name: 'Retry' });

  await page.route(codeOf('NotificationHistory'), (route) => route.abort());
  await open();
  await page.getByText('Internet connection seems missing').waitFor();
  // Closing the failed screen and opening it again must lead to the error once more, and not to an
  // empty screen.
  await goBack();
  await open();
  await retry.waitFor();
  // The route also matches the query that retries add, so a retry could never succeed while it's
  // in place.
  await page.unroute(codeOf('NotificationHistory'));
  await retry.click();
  await page.getByText('Once you receive a new notification').waitFor();
  await goBack();

  // This time, the code that several screens share can't be loaded either.
  await page.route(codeOf('Analytics'), respondWithPage);
  await page.route(codeOf('shared'), respondWithPage);
  await page.getByRole('tab', { name: 'ANALYTICS' }).click();
  await retry.waitFor();
  await page.unroute(codeOf('Analytics'));
  await page.unroute(codeOf('shared'));
  await retry.click();
  await page.getByText('Total Jobs Live').waitFor();
});

flow('If the first scripts can’t be loaded, the page shows an error and can be reloaded', async ({ page }) => {
  const headline = page.getByText("India's #1");
  await headline.waitFor();
  // The browser reports a web page in place of a script as a syntax error, which would fail this test.
  await page.addInitScript(() => addEventListener('error', (event) => event.preventDefault()));
  // Covers both ways to fail: no answer at all, and an answer that isn't a script.
  for (const answer of [(route: Route) => route.abort(), respondWithPage]) {
    await page.route(codeOf('index'), answer);
    await page.reload();
    await page.getByText('Internet connection seems missing').waitFor();
    await page.unroute(codeOf('index'));
    // Without the first script, Retry is a link. Further down, where only the shared code is
    // missing, it's a button.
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

flow('If a new version has replaced the code of a screen, the app reloads', async ({ page, marketplace }) => {
  const retry = page.getByRole('button', { name: 'Retry' });
  // Imitates a release by renaming the first script in the page's HTML, for example from
  // `/index-abc.js` to `/newer-abc.js`. This happens for one request only, so a later load gets
  // the real HTML, whose scripts exist.
  const publish = () =>
    page.route(
      page.url(),
      async (route) => {
        const answer = await route.fetch();
        await route.fulfill({ response: answer, body: (await answer.text()).replaceAll('/index-', '/newer-') });
      },
      { times: 1 },
    );
  const expectReload = async (tap: () => Promise<void>) => {
    // Starts listening before the tap, since a navigation that came first would be missed.
    const restarted = page.waitForEvent('framenavigated');
    await tap();
    await restarted;
    await page.getByRole('tab', { name: 'JOBS' }).waitFor();
  };
  const open = () => page.getByRole('button', { name: 'Notifications' }).click();

  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  // These routes stay for the whole flow, so both screens keep failing even after the app has
  // reloaded.
  for (const name of ['CompanyProfile', 'NotificationHistory'])
    await page.route(codeOf(name), (route) => route.fulfill({ status: 404 }));
  await publish();

  // The app doesn't reload while a form is being filled in.
  await page.getByRole('tab', { name: 'POST JOB' }).click();
  await page.getByLabel('I Want To Hire A').fill('Tail');
  const url = 'https://zentrovia.example/?activity=profile&hash=hash-4211';
  marketplace.phone.send({ type: 'link', kind: 'attribution', url });
  // The link opens a screen whose code is gone while the form is still open below it. Retry has to
  // show up instead of a reload, which would lose the typed "Tail".
  await retry.waitFor();
  await page.goBack();
  assert.equal(await page.getByLabel('I Want To Hire A').inputValue(), 'Tail');
  // Leaves the form, as the app holds back its reload while one is being filled in.
  await page.goBack();

  await expectReload(open);
  // Within a minute of the last reload, the app only reloads after a tap on Retry.
  await publish();
  await open();
  await retry.waitFor();
  await expectReload(() => retry.click());
});

flow('The next screens are preloaded after the home, except in data-saving mode', async ({ page }) => {
  const requestedUrls: string[] = [];
  page.on('request', (request) => requestedUrls.push(request.url()));
  const arePlansPreloaded = () => requestedUrls.some((address) => address.includes('/Pricing-'));

  await startHiring(page);
  await signIn(page);
  await until(arePlansPreloaded);

  // Empties the array in place, because the listener keeps adding to this same one.
  requestedUrls.length = 0;
  // Runs in each document loaded from now on, before the page's own scripts, so the app finds data
  // saving switched on after the reload.
  await page.addInitScript(() => Object.defineProperty(navigator, 'connection', { value: { saveData: true } }));
  await page.reload();
  await page.getByText('Delivery Boy').waitFor();
  // Nothing signals that a request won't come, so the flow gives the preloading time to happen
  // before it checks that it didn't.
  await page.waitForTimeout(3000);
  assert(!arePlansPreloaded());
});

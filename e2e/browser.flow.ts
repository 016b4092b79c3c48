import assert from 'node:assert/strict';
import { TEST_PHONE } from '@marketplace/records/employers';
import { flow } from './harness/flow';
import { enterPassword, signIn, startHiring } from './harness/signIn';
import { swipe } from './harness/swipe';

flow('The browser’s Back does what the phone’s back key does', async ({ page }) => {
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  const jobs = page.getByRole('tab', { name: 'JOBS' });

  await page.getByRole('button', { name: 'Filter' }).click();
  const sheet = page.getByRole('dialog');
  await sheet.waitFor();
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });

  await page.getByRole('button', { name: 'Notifications' }).click();
  const history = page.getByText('Once you receive a new notification');
  await history.waitFor();
  await page.goBack();
  await history.waitFor({ state: 'detached' });
  assert(await jobs.isVisible());
});

flow('An employer signs in and sees the plans in Chrome 80, which cheap phones keep', async ({ page }) => {
  await page.addInitScript(() => {
    const later = [
      [Array.prototype, 'at', 'findLast', 'findLastIndex'],
      [Object, 'hasOwn'],
      [String.prototype, 'replaceAll'],
      [Element.prototype, 'replaceChildren'],
      [Crypto.prototype, 'randomUUID'],
      [AbortSignal, 'timeout'],
    ] as const;
    for (const [type, ...names] of later) for (const name of names) Reflect.deleteProperty(type, name);
  });
  const unreadable: string[] = [];
  page.on('response', async (answer) => {
    if (!answer.url().endsWith('.js')) return;
    // A page that is left takes the text of its scripts with it.
    const code = await answer.text().catch(() => '');
    if (/(\?\?|\|\||&&)=[^=]/.test(code)) unreadable.push(answer.url());
  });
  await page.reload();
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await page.getByRole('tab', { name: 'RECHARGE' }).click();
  await page.getByRole('button', { name: 'Buy Now: Popular' }).waitFor();
  assert.deepEqual(unreadable, []);
});

flow('Pulling the list of job posts down loads it anew', async ({ page, marketplace }) => {
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await page.getByText('Delivery Boy').waitFor();
  for (const { form } of marketplace.state.jobPosts) if (form.job_title === 'Delivery Boy') form.job_title = 'Courier';

  await swipe(page, { x: 200, from: 350, to: 500 });
  await page.getByText('Courier').waitFor();
});

flow('Who signs out or in does so in every tab', async ({ page, marketplace }) => {
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  const other = await page.context().newPage();
  await other.goto(page.url());
  await other.getByText('Delivery Boy').waitFor();

  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('menuitem', { name: 'Logout' }).click();
  await page.getByRole('button', { name: 'YES' }).click();
  await other.getByLabel('Mobile Number').waitFor();
  marketplace.requests.length = 0;
  await signIn(other, '9876543212');
  await page.getByText('Paid Job Count').waitFor();

  const tokens = new Set(marketplace.requests.map(({ headers }) => headers.authorization?.replace('Bearer ', '')));
  assert(!tokens.has('tok-4211'), 'Something was asked for in the name of the former employer');
  const events = marketplace.state.events as { event_name: string; session_id: string }[];
  const logouts = events.filter(({ event_name }) => event_name === 'user_logged_out');
  assert.equal(new Set(logouts.map(({ session_id }) => session_id)).size, 1);
});

flow('With a keyboard one reaches what is in front, and comes back to where one was', async ({ page }) => {
  const focus = () => page.evaluate(() => document.activeElement?.ariaLabel ?? document.activeElement?.textContent);
  const tab = async (key = 'Tab') => {
    await page.keyboard.press(key);
    return focus();
  };
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await page.getByRole('button', { name: 'Menu' }).focus();
  await page.keyboard.press('Enter');
  await page.getByRole('menuitem', { name: 'Logout' }).waitFor();
  assert.equal(await tab(), 'Company profile');
  await page.keyboard.press('Escape');
  await page.waitForFunction(() => document.activeElement?.ariaLabel === 'Menu');
  await page.keyboard.press('Enter');
  await page.getByRole('menuitem', { name: 'Logout' }).press('Space');
  await page.getByRole('button', { name: 'NO', exact: true }).press('Space');
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  const more = page.getByRole('button', { name: 'More options' }).nth(1);
  await more.focus();
  await page.keyboard.press('Enter');
  await page.waitForFunction(() => document.activeElement?.closest('[role="dialog"]'));
  await page.keyboard.press('Escape');
  await page.waitForFunction((button) => document.activeElement === button, await more.elementHandle());
  await tab();
  await page.keyboard.press('Shift+Tab');
  assert(await more.evaluate((button) => document.activeElement === button));

  await page.getByRole('button', { name: 'Filter' }).press('Enter');
  await page.waitForFunction(() => document.activeElement?.closest('[role="dialog"]'));
  const back = [await tab('Shift+Tab'), await tab('Shift+Tab'), await tab('Shift+Tab')];
  assert.deepEqual(back.slice(1), ['Cancel', 'Reset']);
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await page.getByRole('tab', { name: 'RECHARGE' }).click();
  await page.getByRole('button', { name: 'Buy Now: Popular' }).waitFor();
  await page.getByRole('tab', { name: 'RECHARGE' }).focus();
  const passed = [];
  do passed.push(await tab());
  while (passed.at(-1) !== 'RECHARGE');
  assert(passed.includes('Buy Now: Popular, ₹999') && !passed.includes('Deactivate'), passed.join());
});

flow('Somebody who listens hears what has come to the screen, and whose buttons they are on', async ({ page }) => {
  const hears = (name: string, role: 'heading' | 'button' | 'textbox' = 'heading') =>
    page.getByRole(role, { name, exact: true }).and(page.locator(':focus')).waitFor();
  await startHiring(page);
  await hears('Zentrovia helps you hire staff in 2 days.');
  await page.getByLabel('Mobile Number').fill(TEST_PHONE);
  await page.keyboard.press('Enter');
  await hears('Welcome Back');
  await enterPassword(page);
  await hears('Job List');
  await page.getByRole('button', { name: 'Filter' }).click();
  const window = page.getByRole('dialog', { name: 'Filter' });
  await window.getByRole('button', { name: 'All Jobs', pressed: true }).waitFor();
  await page.keyboard.press('Escape');
  await hears('Filter', 'button');
  await page.getByRole('button', { name: 'Unlock Database' }).first().click();
  await hears('Delivery Boy');
  await page.getByRole('button', { name: 'Close' }).click();

  const places = () => page.evaluate(() => [...document.querySelectorAll('*')].map(({ scrollTop }) => scrollTop));
  const VIEW = 'View Phone Number, ';
  const label = await page.getByRole('button', { name: VIEW }).nth(2).getAttribute('aria-label');
  const name = label?.replace(VIEW, '');
  const unlock = page.getByRole('button', { name: `${VIEW}${name}` });
  await unlock.scrollIntoViewIfNeeded();
  const before = await places();
  await unlock.click();
  await hears(`Select candidate status, ${name}`, 'button');
  assert.deepEqual((await places()).filter(Boolean), before.filter(Boolean));

  await page.getByRole('button', { name: `Message, ${name}` }).click();
  await page.getByRole('dialog', { name: 'Send Message' }).waitFor();
  await page.keyboard.press('Escape');
  await hears(`Message, ${name}`, 'button');
  await page.getByLabel('Search candidates').focus();
  await page
    .getByRole('button', { name: 'View Phone Number' })
    .first()
    .evaluate((button: HTMLElement) => button.click());
  await page.getByRole('tab', { name: 'Unlocked (2)' }).waitFor();
  await hears('Search candidates', 'textbox');
  await page.goBack();
  await hears('Unlock Database', 'button');
});

flow('Radio buttons are one stop for the keyboard, with the arrows among them', async ({ page }) => {
  const press = async (key: string) => {
    await page.keyboard.press(key);
    return page.evaluate(() => document.activeElement?.ariaLabel);
  };
  await page.getByRole('radio', { name: 'English' }).waitFor();
  await page.getByLabel('Search language here').click();
  assert.deepEqual(
    [await press('Tab'), await press('ArrowUp'), await press('ArrowUp')],
    ['English', 'Telugu', 'Tamil'],
  );
  await press('Space');
  await page.getByRole('radio', { name: 'Tamil', checked: true }).waitFor();
  assert.deepEqual([await press('Tab'), await press('Shift+Tab')], ['Select', 'Tamil']);
});

flow('A keyboard that lies over the page, as Safari’s does, covers neither field nor button', async ({ page }) => {
  const KEYBOARD = 336;
  const edge = page.viewportSize()!.height - KEYBOARD;
  const write = async (label: string, button: string) => {
    await page.getByRole('textbox', { name: label }).focus();
    const setVisible = (height: number) =>
      page.evaluate((visible) => {
        Object.defineProperty(visualViewport, 'height', { value: visible, configurable: true });
        visualViewport!.dispatchEvent(new Event('resize'));
      }, height);
    await setVisible(edge);
    for (const place of [
      page.getByRole('textbox', { name: label }),
      page.getByRole('button', { name: button, exact: true }),
    ]) {
      const shown = await place.elementHandle();
      await page.waitForFunction(
        ([element, end]) => {
          const { top, bottom } = element!.getBoundingClientRect();
          return top >= 0 && bottom <= end;
        },
        [shown, edge] as const,
      );
    }
    await setVisible(edge + KEYBOARD);
  };
  await startHiring(page);
  await write('Mobile Number', 'Proceed');
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await page.getByRole('button', { name: 'Deactivate', exact: true }).first().click();
  await page.getByRole('button', { name: 'YES' }).click();
  await page.getByRole('button', { name: 'Bad', exact: true }).click();
  await write('Your feedback', 'Submit');
});

/*
 * Checks how the app behaves with what a browser brings along: its history, the gaps of an old
 * version, several tabs, the keyboard, screen readers and an on-screen keyboard. The flows act
 * through roles and accessible names, so a changed label can break them as well as changed
 * behavior. Focus often moves a moment after a sheet or screen opens or closes, which is why many
 * steps wait for the focused element before they press the next key.
 */
import assert from 'node:assert/strict';
import { TEST_PHONE } from '@marketplace/records/employers';
import { flow } from './harness/flow';
import { enterPassword, signIn, startHiring } from './harness/signIn';
import { swipe } from './harness/swipe';

flow('The browser’s back button closes sheets and screens, like the back key of a phone', async ({ page }) => {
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

flow('The app works in Chrome 80, which old phones still have', async ({ page }) => {
  // An init script runs before the page's own scripts, but just on later loads. The reload below
  // is what makes the removed functions missing for the app.
  await page.addInitScript(() => {
    const newerFunctions = [
      [Array.prototype, 'at', 'findLast', 'findLastIndex'],
      [Object, 'hasOwn'],
      [String.prototype, 'replaceAll'],
      [Element.prototype, 'replaceChildren'],
      [Crypto.prototype, 'randomUUID'],
      [AbortSignal, 'timeout'],
    ] as const;
    for (const [type, ...names] of newerFunctions) for (const name of names) Reflect.deleteProperty(type, name);
  });
  // Chrome 80 ignores the attribute `inert`. So does the test's browser if the attribute has another name.
  await page.route('**/*.js', async (route) => {
    // Fetches the real script and passes it on with the attribute renamed, so the app sets an
    // attribute that has no effect in this browser.
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replaceAll('inert', 'unknown') });
  });
  const scriptsWithNewerSyntax: string[] = [];
  page.on('response', async (answer) => {
    if (!answer.url().endsWith('.js')) return;
    // The browser drops a script's text when the page is reloaded before the text was read.
    const code = await answer.text().catch(() => '');
    // Matches the assignments ??=, ||= and &&=. For example, a??=b is found, but a??b is not.
    if (/(\?\?|\|\||&&)=[^=]/.test(code)) scriptsWithNewerSyntax.push(answer.url());
  });
  await page.reload();
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await page.getByRole('tab', { name: 'RECHARGE' }).click();
  await page.getByRole('button', { name: 'Buy Now: Popular' }).waitFor();
  assert.deepEqual(scriptsWithNewerSyntax, []);

  // The menu's items must be in the document before the Tab key is tried. Otherwise the check that
  // Company profile isn't reached could pass just because the menu doesn't exist yet.
  await page.locator('[role="menuitem"]').first().waitFor({ state: 'attached' });
  await page.getByRole('tab', { name: 'SUPPORT' }).focus();
  const reached = [];
  // Thirty steps are a fixed limit, so the loop ends even if the focus goes round in a circle.
  while (reached.length < 30) {
    await page.keyboard.press('Tab');
    reached.push(await page.evaluate(() => document.activeElement?.ariaLabel));
  }
  assert(reached.includes('Request a callback') && !reached.includes('Company profile'), reached.join());
  // The handler above would fail if the page closed while it loads a script.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

flow('Pulling the list of job posts down reloads it', async ({ page, marketplace }) => {
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await page.getByText('Delivery Boy').waitFor();
  // Changes the title on the simulated server alone. The page keeps showing the old one until it
  // loads the list again.
  for (const { form } of marketplace.state.jobPosts) if (form.job_title === 'Delivery Boy') form.job_title = 'Courier';

  // The finger moves down by 500 - 350 = 150 pixels.
  await swipe(page, { x: 200, from: 350, to: 500 });
  await page.getByText('Courier').waitFor();
});

flow('Signing out or in applies to all open tabs', async ({ page, marketplace }) => {
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  // A page of the same browser context shares cookies and local storage with the first one, like a
  // second tab.
  const other = await page.context().newPage();
  await other.goto(page.url());
  await other.getByText('Delivery Boy').waitFor();

  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('menuitem', { name: 'Logout' }).click();
  await page.getByRole('button', { name: 'YES' }).click();
  // Nothing was pressed in the second tab. It has to return to the sign-in form by itself.
  await other.getByLabel('Mobile Number').waitFor();
  // Empties the shared log in place. Earlier requests rightly carried the first employer's token
  // and would make the check below fail.
  marketplace.requests.length = 0;
  await signIn(other, '9876543212');
  await page.getByText('Paid Job Count').waitFor();

  const tokens = new Set(marketplace.requests.map(({ headers }) => headers.authorization?.replace('Bearer ', '')));
  assert(!tokens.has('tok-4211'), 'A request used the access token of the previous employer');
  const events = marketplace.state.events as { event_name: string; session_id: string }[];
  const logouts = events.filter(({ event_name }) => event_name === 'user_logged_out');
  // Both tabs may report the logout, but with the same session. A size of 1 excludes two sessions
  // as well as a logout that wasn't reported at all.
  assert.equal(new Set(logouts.map(({ session_id }) => session_id)).size, 1);
});

flow('The keyboard reaches only what is in front, and the focus returns when that closes', async ({ page }) => {
  // Falls back to the text of the focused element when it has no aria-label.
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
  // The next Enter goes to whatever has the focus, so it opens the menu again only after the focus
  // is back on its button.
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
  // Several buttons have this name, so comparing labels wouldn't show whether the focus returned
  // to the same job post. The elements themselves are compared.
  await page.waitForFunction((button) => document.activeElement === button, await more.elementHandle());
  // One step forward and one back must end on the same button, which shows that the tab order
  // continues from there.
  await tab();
  await page.keyboard.press('Shift+Tab');
  assert(await more.evaluate((button) => document.activeElement === button));

  await page.getByRole('button', { name: 'Filter' }).press('Enter');
  await page.waitForFunction(() => document.activeElement?.closest('[role="dialog"]'));
  // The calls run one after the other, each from where the last one stopped. The first stop isn't
  // checked; the two before it must be Cancel and then Reset.
  const back = [await tab('Shift+Tab'), await tab('Shift+Tab'), await tab('Shift+Tab')];
  assert.deepEqual(back.slice(1), ['Cancel', 'Reset']);
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await page.getByRole('tab', { name: 'RECHARGE' }).click();
  await page.getByRole('button', { name: 'Buy Now: Popular' }).waitFor();
  await page.getByRole('tab', { name: 'RECHARGE' }).focus();
  const reached = [];
  // Goes on until the focus is back on the tab where it started, so the list holds one full round
  // through the page. Deactivate belongs to the job list, which is behind the recharge tab now.
  do reached.push(await tab());
  while (reached.at(-1) !== 'RECHARGE');
  assert(reached.includes('Buy Now: Popular, ₹999') && !reached.includes('Deactivate'), reached.join());
});

flow('A screen reader announces new screens and sheets, and for which candidate a button is', async ({ page }) => {
  // Waits until the element with exactly this role and name is also the focused one. An element
  // that is visible but not focused doesn't satisfy it.
  const expectFocus = (name: string, role: 'heading' | 'button' | 'textbox' = 'heading') =>
    page.getByRole(role, { name, exact: true }).and(page.locator(':focus')).waitFor();
  await startHiring(page);
  await expectFocus('Zentrovia helps you hire staff in 2 days.');
  await page.getByLabel('Mobile Number').fill(TEST_PHONE);
  await page.keyboard.press('Enter');
  await expectFocus('Welcome Back');
  await enterPassword(page);
  await expectFocus('Job List');
  await page.getByRole('button', { name: 'Filter' }).click();
  const window = page.getByRole('dialog', { name: 'Filter' });
  await window.getByRole('button', { name: 'All Jobs', pressed: true }).waitFor();
  await page.keyboard.press('Escape');
  await expectFocus('Filter', 'button');
  await page.getByRole('button', { name: 'Unlock Database' }).first().click();
  await expectFocus('Delivery Boy');
  await page.getByRole('button', { name: 'Close' }).click();

  // Reads the position of each element in the document, because it doesn't matter here which
  // container scrolls.
  const scrollPositions = () =>
    page.evaluate(() => [...document.querySelectorAll('*')].map(({ scrollTop }) => scrollTop));
  const VIEW = 'View Phone Number, ';
  // Takes the third candidate's name from the label: “View Phone Number, X” gives X. The labels of
  // the other buttons are built from it.
  const label = await page.getByRole('button', { name: VIEW }).nth(2).getAttribute('aria-label');
  const name = label?.replace(VIEW, '');
  const unlock = page.getByRole('button', { name: `${VIEW}${name}` });
  // A click scrolls its target into view if needed. Doing that first keeps it out of the
  // comparison of positions.
  await unlock.scrollIntoViewIfNeeded();
  const before = await scrollPositions();
  await unlock.click();
  // Unlocking takes away the need for the pressed button, so the focus has to move on to another
  // control of the same candidate.
  await expectFocus(`Select candidate status, ${name}`, 'button');
  // Zeros are dropped because unlocking may add or remove elements, which would shift the list.
  // What remains are the containers that are really scrolled.
  assert.deepEqual((await scrollPositions()).filter(Boolean), before.filter(Boolean));

  await page.getByRole('button', { name: `Message, ${name}` }).click();
  await page.getByRole('dialog', { name: 'Send Message' }).waitFor();
  await page.keyboard.press('Escape');
  await expectFocus(`Message, ${name}`, 'button');
  await page.getByLabel('Search candidates').focus();
  // A click sent by script doesn't move the focus, unlike a real one. The focus is therefore still
  // in the search field when the number is unlocked, and must stay there.
  await page
    .getByRole('button', { name: 'View Phone Number' })
    .first()
    .evaluate((button: HTMLElement) => button.click());
  await page.getByRole('tab', { name: 'Unlocked (2)' }).waitFor();
  await expectFocus('Search candidates', 'textbox');
  await page.goBack();
  await expectFocus('Unlock Database', 'button');
});

flow('The Tab key reaches a group of radio buttons once, and arrow keys move within it', async ({ page }) => {
  const press = async (key: string) => {
    await page.keyboard.press(key);
    return page.evaluate(() => document.activeElement?.ariaLabel);
  };
  await page.getByRole('radio', { name: 'English' }).waitFor();
  await page.getByLabel('Search language here').click();
  // The array's entries are awaited from left to right, so each key starts where the one before it
  // ended: Tab enters the group at English, and the arrow goes on to Telugu and Tamil.
  assert.deepEqual(
    [await press('Tab'), await press('ArrowUp'), await press('ArrowUp')],
    ['English', 'Telugu', 'Tamil'],
  );
  await press('Space');
  await page.getByRole('radio', { name: 'Tamil', checked: true }).waitFor();
  // One Tab leaves the group, whatever its size. Coming back lands on the checked Tamil, not on
  // English, where the group was entered before.
  assert.deepEqual([await press('Tab'), await press('Shift+Tab')], ['Select', 'Tamil']);
});

flow('The cursor stays in its place when the app corrects the typed text', async ({ page, marketplace }) => {
  // Fills the field, puts the cursor at the given position and types there key by key, so that the
  // app can correct the text after each key.
  const typeInto = async (label: string, text: string, position: number, keys: string) => {
    const field = page.getByRole('textbox', { name: label, exact: true });
    await field.fill(text);
    await field.evaluate((input: HTMLInputElement, at) => input.setSelectionRange(at, at), position);
    await page.keyboard.type(keys);
    return field.inputValue();
  };
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await page.getByRole('tab', { name: 'POST JOB' }).click();
  // The app drops the apostrophe. If the cursor jumped to the end at that moment, the remaining
  // keys would give “Cook and cleaners boy”.
  assert.equal(await typeInto('I Want To Hire A', 'Cook and cleaner', 4, "'s boy"), 'Cooks boy and cleaner');

  const url = `https://zentrovia.example/?activity=checkout&params={'offer_id':9}&hash=hash-4211`;
  marketplace.phone.send({ type: 'link', kind: 'attribution', url });
  await page.getByRole('button', { name: 'Pay With Card' }).click();
  // The digits are grouped again after each key. With 2 typed after 4111, the text becomes 4111
  // 2111 1111 1, and the cursor has to pass the new space so that 3 lands right behind the 2.
  assert.equal(await typeInto('Number', '4111 1111 1111', 4, '23'), '4111 2311 1111 11');
});

flow('An on-screen keyboard that overlaps the page covers neither field nor button', async ({ page }) => {
  const KEYBOARD_HEIGHT = 336;
  const keyboardTop = page.viewportSize()!.height - KEYBOARD_HEIGHT;
  const checkField = async (label: string, button: string) => {
    await page.getByRole('textbox', { name: label }).focus();
    const setVisibleHeight = (height: number) =>
      page.evaluate((visible) => {
        // No real keyboard opens in the test. An own property hides the browser's height, and it
        // is configurable because it is defined again for each new height.
        Object.defineProperty(visualViewport, 'height', { value: visible, configurable: true });
        // The browser doesn't know of the changed height, so the event has to be sent by hand.
        visualViewport!.dispatchEvent(new Event('resize'));
      }, height);
    await setVisibleHeight(keyboardTop);
    for (const target of [
      page.getByRole('textbox', { name: label }),
      page.getByRole('button', { name: button, exact: true }),
    ]) {
      const element = await target.elementHandle();
      // The page may need a moment to scroll, so this waits until the whole element lies between
      // the top of the page's visible part and the keyboard.
      await page.waitForFunction(
        ([covered, end]) => {
          const { top, bottom } = covered!.getBoundingClientRect();
          return top >= 0 && bottom <= end;
        },
        [element, keyboardTop] as const,
      );
    }
    // Adds up to the full height of the viewport again, as if the keyboard closed. The following
    // steps need the whole page.
    await setVisibleHeight(keyboardTop + KEYBOARD_HEIGHT);
  };
  await startHiring(page);
  await checkField('Mobile Number', 'Proceed');
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await page.getByRole('button', { name: 'Deactivate', exact: true }).first().click();
  await page.getByRole('button', { name: 'YES' }).click();
  await page.getByRole('button', { name: 'Bad', exact: true }).click();
  await checkField('Your feedback', 'Submit');
});

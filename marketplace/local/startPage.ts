/*
 * Renders the start page of the local marketplace together with the browser script that drives it.
 * Buttons carry their message as JSON in `data-message`, and one click listener on the document
 * posts that text to `/local/phone`, then reports in `#result` whether an app was listening. SMS
 * codes travel the other way: the script polls `/local/sms` and builds a row per code, whose
 * button uses the same attribute and so needs no listener of its own.
 */
import { html, raw } from 'hono/html';
import { type Employer, TEST_PASSWORD } from '../records/employers';
import { page } from './page';
import type { PhoneMessage } from './phone';
import { samples } from './samples';

/**
 * Inserted with `raw`, because `html` would escape its quotes and arrows. As this is a template
 * literal, a backtick or a dollar-brace inside would be read on the server, so the script joins
 * strings with `+`. It must stand after `#result` and `#sms` in the page, which it looks up at
 * once. Comparing the answer with `shown` keeps the rows in place while nothing has changed.
 */
const script = `
  const result = document.getElementById('result');
  document.addEventListener('click', async ({ target }) => {
    if (!target.dataset.message) return;
    const answer = await fetch('/local/phone', { method: 'POST', body: target.dataset.message });
    const { listeners } = await answer.json();
    const isLink = JSON.parse(target.dataset.message).type === 'link';
    result.textContent = listeners ? 'Sent to the app.'
      : isLink ? 'The app will receive the link when you open or reload it.'
      : 'Not received, because the app is not open.';
  });

  const list = document.getElementById('sms');
  let shown = '';
  async function showMessages() {
    const text = await (await fetch('/local/sms')).text();
    if (text === shown) return;
    shown = text;
    list.replaceChildren(...JSON.parse(text).map(({ phone, otp }) => {
      const row = document.createElement('li');
      const code = document.createElement('span');
      code.textContent = phone + ': ' + otp;
      const button = document.createElement('button');
      button.textContent = 'Send to the app';
      button.dataset.message = JSON.stringify({ type: 'sms', otp });
      row.append(code, button);
      return row;
    }));
  }
  setInterval(() => showMessages().catch(() => {}), 1500);
  showMessages();
`;

/**
 * `html` escapes the quotes of the JSON so that it fits into the attribute. The browser undoes
 * this, so `dataset.message` holds the original JSON again.
 */
const sendButton = (message: PhoneMessage) => html`<button data-message="${JSON.stringify(message)}">Send</button>`;

/** Page with the test employers and their SMS codes, and with sample links and push messages to send to the app. */
export const startPage = (origin: string, employers: Employer[]) =>
  page(
    'Local Zentrovia marketplace',
    html`
      <section>
        <h2>Employers</h2>
        <p class="soft">
          The password is <code>${TEST_PASSWORD}</code>. Any other ten-digit number registers a new employer.
        </p>
        <ul>
          ${employers.map(
            (employer) => html`
              <li>
                <span>${employer.companyName} <small>${employer.description}</small></span>
                <code>${employer.phone}</code>
              </li>
            `,
          )}
        </ul>
      </section>
      <section>
        <h2>SMS codes</h2>
        <p class="soft">Codes that the app requests appear here.</p>
        <ul id="sms"></ul>
      </section>
      ${Object.entries(samples(origin)).map(
        ([title, entries]) => html`
          <section>
            <h2>${title}</h2>
            <ul>
              ${entries.map((entry) => html`<li><span>${entry.title}</span>${sendButton(entry.message)}</li>`)}
            </ul>
          </section>
        `,
      )}
      <p id="result" role="status"></p>
      <script>
        ${raw(script)};
      </script>
    `,
  );

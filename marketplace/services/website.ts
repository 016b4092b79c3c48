/*
 * Serves the public pages that the app links to or embeds. Pages of plain text come from one table
 * and get a route each, while the page of hiring tips is built once, when the module loads. Its
 * buttons don't act by themselves: they send JSON text to whatever embeds the page.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from '../local/page';
import { SUPPORT } from '../records/supportDesk';

/**
 * The key is the path of the page, so "terms" is served at /terms. The first text of an entry
 * becomes the title and the rest become paragraphs.
 */
const pages: Record<string, [title: string, ...paragraphs: string[]]> = {
  about: [
    'About Zentrovia',
    'Zentrovia brings employers and job seekers of a city together.',
    'Employers post a job, hear from people nearby and pay only for what they use.',
  ],
  terms: [
    'Terms and conditions',
    'Post only jobs that exist, and never ask a candidate for money.',
    'Use the contact details of a candidate only for the job for which you unlocked them.',
  ],
  privacy: ['Privacy policy', 'We store the details of your company and your jobs, and never sell them.'],
  'app-privacy': [
    'Privacy in the app',
    'The app sends your phone number, your job posts and how you use its screens.',
    'Contacts and location are read only when you ask for a feature that needs them.',
  ],
  contact: ['Contact', `Call ${SUPPORT.writtenPhone} (${SUPPORT.hours}), or write to ${SUPPORT.email}.`],
  'get-the-app': ['Get Quenvar', 'Post jobs, follow candidates and hire from your phone.'],
  'candidate-app': ['The app for job seekers', 'Find work near you and call the employer directly.'],
  'refund-policy': [
    '100% money back',
    'Nobody called you within 15 days? Request a refund on the home page of the app.',
  ],
};

/** Sends a message to the app, which shows this page in a web view on a phone and in a frame in a browser. */
const tellApp = html`<script>
  const tellApp = (message) =>
    window.ReactNativeWebView ? ReactNativeWebView.postMessage(message) : parent.postMessage(message, '*');
</script>`;

/**
 * The helper escapes the JSON's double quotes, which would otherwise end the attribute. The
 * browser undoes that before it runs the handler, so { elementId: 1 } arrives as the text
 * {"elementId":1}.
 */
const messageButton = (message: object, text: string) =>
  html`<button onclick="tellApp('${JSON.stringify(message)}')">${text}</button>`;

/**
 * The position of a tip is its identity: the first gets elementId 1 and a video address that ends
 * in /1. A new order would attach other comments and videos to the same words.
 */
const tips = ['Write the salary into the job post', 'Call back within an hour', 'Offer a trial day'];

const tipsPage = page(
  'Hiring tips',
  html`<section>
    ${tellApp}
    <ul>
      ${tips.map(
        (tip, index) =>
          html`<li>
            <span style="flex-basis: 100%">${tip}</span>
            ${messageButton({ elementId: index + 1 }, 'Comments')}
            ${messageButton({ videoURL: `https://example.test/tips/${index + 1}` }, 'Share')}
          </li>`,
      )}
    </ul>
  </section>`,
);

export function website() {
  const site = new Hono();
  for (const [path, [title, ...paragraphs]] of Object.entries(pages)) {
    site.get(`/${path}`, (c) =>
      c.html(page(title, html`<section>${paragraphs.map((text) => html`<p>${text}</p>`)}</section>`)),
    );
  }
  // The app shows this page, and handles its buttons: one opens the comments of a tip, the other shares its video.
  return site.get('/employers/tips', (c) => c.html(tipsPage));
}

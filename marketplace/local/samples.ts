/*
 * Builds example phone messages in the shape that `createPhone` sends to the app. `samples` groups
 * them by kind, with links that start with the given origin, except for the app scheme. `push` and
 * `buttons` do the nested encoding that push messages need.
 */
import type { PhoneMessage } from './phone';

interface Sample {
  title: string;
  message: PhoneMessage;
}

/**
 * The values of `data` must be strings, so the notification and its routing are JSON inside it.
 * The reference comes from the title: "New candidates" gives "sample-new-candidates". Fields of
 * `more` come last and could replace those before them. The time is missing, because `send` fills
 * it in.
 */
const push = (title: string, body: string, routing: object, more: Record<string, string> = {}): PhoneMessage => ({
  type: 'push',
  message: {
    data: {
      notif_ref: `sample-${title.toLowerCase().replaceAll(' ', '-')}`,
      notification: JSON.stringify({ title, body, is_open: 'false', ...more }),
      activity_params: JSON.stringify(routing),
      user_hash: 'hash-4211',
    },
  },
});

/**
 * Encodes twice: each button is a JSON string within a JSON object, whose keys are the positions.
 * "See them" and "Later" get the ids "0" and "1".
 */
const buttons = (...titles: string[]) =>
  JSON.stringify(Object.fromEntries(titles.map((title, index) => [index, JSON.stringify({ title, id: `${index}` })])));

/** Sample links and push messages. Those with `hash-4211` sign in the first test employer. */
export function samples(origin: string): Record<'Links' | 'Push messages', Sample[]> {
  // Used by two samples that differ only in `isDeferred`. The plain one goes to the open pages at
  // once, while the deferred one waits for the next page that opens.
  const attributionLink = `${origin}/get-the-app?activity=pricing&payment_source=sms&hash=hash-4211`;
  return {
    Links: [
      { title: 'Plans', message: { type: 'link', kind: 'dynamic', url: `${origin}/pricing` } },
      {
        title: 'Candidates of a job post, with sign-in',
        message: {
          type: 'link',
          kind: 'dynamic',
          url: `${origin}/view-candidates/1001?tab=contacted&utm_source=sms&hash=hash-4211`,
        },
      },
      { title: 'Campaign: plans', message: { type: 'link', kind: 'attribution', url: attributionLink } },
      {
        title: 'Campaign: plans, opened after the installation',
        message: { type: 'link', kind: 'attribution', url: attributionLink, isDeferred: true },
      },
      {
        title: 'Campaign: checkout of a wallet plan',
        message: {
          type: 'link',
          kind: 'attribution',
          url: `${origin}/get-the-app?activity=checkout&params={'offer_id':9}&hash=hash-4211`,
        },
      },
      {
        title: 'Campaign: checkout of a plan for 3 hires',
        message: {
          type: 'link',
          kind: 'attribution',
          url: `${origin}/get-the-app?activity=checkout&params={'offer_id':31}&hash=hash-4211`,
        },
      },
      { title: 'App scheme: plans', message: { type: 'link', kind: 'scheme', url: 'zentrovia-recruiter://pricing' } },
    ],
    'Push messages': [
      {
        title: 'New candidates',
        message: push(
          'New candidates',
          '3 people near Andheri West answered your job post.',
          { activity: 'ViewCandidates', params: { id: 1001, tab: 'contacted' } },
          { ctas: buttons('See them', 'Later') },
        ),
      },
      {
        title: 'Offer, with a picture',
        message: push(
          '20% more balance',
          'On every wallet plan, for 2 more days.',
          { activity: 'Pricing', params: {} },
          { image: `${origin}/employer/assets/img/Zentrovia-Logo-Full.png` },
        ),
      },
    ],
  };
}

/*
 * Checks what `AppAnalytics` delivers, from the call of a log method to the envelope in the
 * marketplace's list of requests. The import without a name sets `eventDelivery.send`, which does
 * nothing by default, so no request would arrive without it. Delivery starts in a timer, so a test
 * has to wait with `posted` or `waitFor` before it looks at an envelope.
 */
import '@/api/eventDelivery';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics, eventDelivery } from '@/core/events/AppAnalytics';
import { type EventEnvelope, MetabaseEventModel } from '@/core/events/MetabaseEventModel';
import { LoginModel } from '@/core/session/LoginModel';
import { EventTransfer } from '@/platform/eventTransfer';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';

const marketplace = useMarketplace();

/** Waits until the collector has received this number of events, and returns them. */
async function posted(count: number): Promise<EventEnvelope[]> {
  // The length has to match exactly, and requests that the marketplace failed count as well.
  await waitFor(() => expect(marketplace.requests).toHaveLength(count));
  return marketplace.requests.map(({ body }) => body as EventEnvelope);
}

/**
 * In the order of `standardAttributes`, because the tests compare the order of keys, too.
 */
const standardKeys = [
  'user_id',
  'session_id',
  'GAID',
  'APP_VERSION',
  'CODEPUSH_LABEL',
  'brand',
  'device_name',
  'android_version',
];

it('sends an event with the values at the time of sending, not of the call', async () => {
  const attributes: Record<string, unknown> = { source: 'menu', user_id: 'mine', none: undefined };
  AppAnalytics.logEvent('instant notif received', attributes);
  // Still sent, because `deliver` copies the attributes two timers later, after this synchronous
  // code has ended.
  attributes.late = true;
  LoginModel.data = { userId: 7 };
  Object.assign(AppConstants, { FA_IDENTIFIER: 'f1', SESSION_ID: 's1', APP_BUILD: '512', APP_VERSION: '5.2.0' });

  const [envelope] = await posted(1);
  expect(Object.keys(envelope!)).toEqual([
    'app_name',
    'identifier',
    'event_name',
    'timestamp',
    'attributes',
    'session_id',
  ]);
  expect(envelope).toMatchObject({
    app_name: 'in.zentrovia.quenvar',
    identifier: 'f1',
    event_name: 'instant notif received',
    timestamp: expect.any(Number),
    session_id: 's1',
    attributes: { source: 'menu', user_id: 7, late: true, APP_VERSION: '512_5.2.0' },
  });
  // `user_id` gets the standard value but keeps the place it had in the caller's attributes, hence
  // `slice(1)`. `none` is gone because JSON has no undefined.
  expect(Object.keys(envelope!.attributes)).toEqual(['source', 'user_id', 'late', ...standardKeys.slice(1)]);
  expect(attributes).toEqual({ source: 'menu', user_id: 'mine', late: true });
});

it('removes all hashes that can sign an employer in', async () => {
  const link = 'https://x.in/pricing?hash=s3cret&utm_source=sms';
  AppAnalytics.logEvent('link', {
    link,
    encoded: encodeURIComponent(link),
    encodedTwice: encodeURIComponent(encodeURIComponent(link)),
    hash: 's3cret',
    user_hash: '',
    params: { inner: [{ user_hash: 's3cret' }] },
    asText: JSON.stringify({ data: '{"user_hash":"s3cret","id":1}' }),
    inLink: `https://x.in/?params=${encodeURIComponent("{'id':1,'hash':'s3cret'}")}&activity=job`,
    inLinkTwice: encodeURIComponent(`?params=${encodeURIComponent("{'id':1,'hash':'s3cret'}")}&activity=job`),
  });
  // Only the value of the hash changes. Each text keeps its other parameters and its depth of
  // encoding, so `hash%3Ds3cret` becomes `hash%3Dhidden`.
  expect((await posted(1))[0]!.attributes).toMatchObject({
    link: 'https://x.in/pricing?hash=hidden&utm_source=sms',
    encoded: 'https%3A%2F%2Fx.in%2Fpricing%3Fhash%3Dhidden%26utm_source%3Dsms',
    encodedTwice: encodeURIComponent('https%3A%2F%2Fx.in%2Fpricing%3Fhash%3Dhidden%26utm_source%3Dsms'),
    hash: 'hidden',
    user_hash: '',
    params: { inner: [{ user_hash: 'hidden' }] },
    asText: JSON.stringify({ data: '{"user_hash":"hidden","id":1}' }),
    inLink: `https://x.in/?params=${encodeURIComponent("{'id':1,'hash':'hidden'}")}&activity=job`,
    inLinkTwice: encodeURIComponent(`?params=${encodeURIComponent("{'id':1,'hash':'hidden'}")}&activity=job`),
  });
});

it('sends an event of `sendEventToMetabase` before one that was logged earlier', async () => {
  // Checks the calls, since the requests may arrive in another order.
  const send = jest.spyOn(eventDelivery, 'send');
  // `logEvent` passes through two timers, `sendEventToMetabase` through one. The first round of
  // timers sends "second" and queues "first" and "third" again, which then leave in the order of
  // their calls.
  AppAnalytics.logEvent('first');
  AppAnalytics.sendEventToMetabase('second');
  AppAnalytics.logEvent('third');
  await posted(3);
  expect(send.mock.calls.map(([{ event_name }]) => event_name)).toEqual(['second', 'first', 'third']);
});

it('loses only the event that could not be posted', async () => {
  marketplace.fail('/log_event/');
  AppAnalytics.logEvent('lost');
  // The failed request has to arrive before `recover`, otherwise "lost" could still be delivered.
  await posted(1);
  marketplace.recover();
  const circular: Record<string, unknown> = {};
  // `JSON.stringify` throws on a cycle, so `copyOf` falls back to an empty object and only the
  // standard attributes remain.
  circular.self = circular;
  AppAnalytics.logEvent('kept', circular);
  const [, kept] = await posted(2);
  expect([kept!.event_name, Object.keys(kept!.attributes)]).toEqual(['kept', standardKeys]);
});

it('holds an event without a name as the latest one, but does not send it', async () => {
  AppAnalytics.sendEventToMetabase('', { source: 'menu' });
  await waitFor(() =>
    expect(MetabaseEventModel.response).toMatchObject({ event_name: '', attributes: { source: 'menu' } }),
  );
  // Reading `response` yields a copy, so this change doesn't reach the envelope that is held.
  MetabaseEventModel.response.attributes.source = 'changed by a reader';
  expect(MetabaseEventModel.response.attributes.source).toBe('menu');
  AppAnalytics.sendEventToMetabase('next');
  // The first request is "next", which shows that the nameless event was never posted.
  expect((await posted(1))[0]).toMatchObject({ event_name: 'next' });
});

it('replaces only the first blank of a name for Firebase', () => {
  const send = jest.spyOn(EventTransfer, 'sendEventToFirebase');
  AppAnalytics.logEventsToFirebase('new job posted', { job_post_id: 1 });
  // Needs no waiting, since `logEventsToFirebase` calls the transfer at once, without a timer.
  expect(send).toHaveBeenCalledWith('new_job posted', { job_post_id: 1 });
});

/*
 * Tests the downloads of static content against a fake marketplace, where `fail` sets the answer
 * for a path. The first import is needed for its side effect: it connects the app's events to
 * their service, so the reported outcome of a download shows up as a request of its own.
 */
import '@/api/eventDelivery';
import type { EventEnvelope } from '@/core/events/MetabaseEventModel';
import * as toast from '@/core/showToast';
import * as crashReports from '@/platform/crashReports';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../jest/waitFor';
import { faqs, getMwebCheckoutRedirectionConfig, getProductContent, getUPIAppsConfig } from './staticContent';

// Silences the log of entries that can't be read, which some tests send on purpose.
jest.mock('@/core/utility/printLog');

const marketplace = useMarketplace();
const showToast = jest.spyOn(toast, 'showToast').mockImplementation(() => {});

// The spy is shared, so calls from an earlier test would break the check that no message was
// shown.
beforeEach(() => showToast.mockClear());

const event = async () => {
  // The download comes first and its event second. `load` doesn't wait for the event, so it may
  // arrive after the content.
  await waitFor(() => expect(marketplace.requests).toHaveLength(2));
  const { event_name, attributes } = marketplace.requests[1]!.body as EventEnvelope;
  return { event_name, ...attributes };
};

it('yields the content of a file and reports the download', async () => {
  marketplace.fail('/employer/config/content/product_content.en.json', { body: { Welcome: 'Welcome' } });
  expect(await getProductContent()).toEqual({ Welcome: 'Welcome' });
  expect(await event()).toMatchObject({
    event_name: 'product_content_data_fetch',
    status: 'successful',
    language: 'en',
  });
});

// The page in the second case comes without an error status. It fails because text that starts
// with "<" isn't taken for the service's answer.
it.each([
  ['an error status with a readable body', { status: 404, body: { faqs: [] } }],
  ['a body that is no JSON', { body: '<html>' }],
  ['no answer', { drop: true }],
])('tells the employer that a download has failed after %s', async (_, failure) => {
  marketplace.fail('/employer/config/*', failure);
  expect(await faqs()).toBeNull();
  expect(showToast).toHaveBeenCalledWith('Something went wrong');
  expect(await event()).toMatchObject({ event_name: 'faqs_data_fetch', status: 'failed' });
});

it('ignores digits of an experiment that are sent as text', async () => {
  const mweb_checkout_redirection_experiment = { test: [0, '5'] };
  marketplace.fail('/employer/config/*', { body: { mweb_checkout_redirection_experiment } });
  // The text "5" is dropped from the list, while the number 0 stays although it is falsy.
  expect(await getMwebCheckoutRedirectionConfig()).toEqual({ mweb_checkout_redirection_experiment: { test: [0] } });
});

it('reports the failed download of a configuration as an exception, without telling the employer', async () => {
  const report = jest.spyOn(crashReports, 'captureException');
  marketplace.fail('/employer/config/*');
  expect(await Promise.all([getUPIAppsConfig(), getMwebCheckoutRedirectionConfig()])).toEqual([null, null]);
  expect(report).toHaveBeenCalledTimes(2);
  expect(showToast).not.toHaveBeenCalled();
});

it('gives up a download that hangs after 30 seconds', async () => {
  jest.useFakeTimers();
  // `fetch` never settles here, so only the download's own time limit of 30,000 ms can end it.
  const hanging = jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
  const content = faqs();
  await jest.advanceTimersByTimeAsync(30_000);
  hanging.mockRestore();
  jest.useRealTimers();
  expect(await content).toBeNull();
});

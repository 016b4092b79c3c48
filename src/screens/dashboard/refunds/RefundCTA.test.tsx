/*
 * Runs the refund cards against a simulated marketplace that records requests and can be told to
 * fail on a path. Each test presses the buttons as an employer would, then waits for the toast or
 * callback, since the requests are asynchronous.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { toast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { useMarketplace } from '@marketplace/testing';
import { RefundCTA } from './RefundCTA';
import { RefundCTAV2 } from './RefundCTAV2';
import { RefundRequest } from './RefundRequest';

const marketplace = useMarketplace();
// The cards are tested for a signed-in user, made from the signed-out record plus an id and a
// token.
beforeEach(() => {
  LoginModel.setDataWithoutFlagSmith({ ...signedOutRecord(), userId: 4211, token: { access_token: 'tok-4211' } });
});
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

// The second press on the confirmation comes while the first request is still running. The button
// is disabled then, so only one request may be recorded.
it('requests the refund once, after the confirmation', async () => {
  const onSuccess = jest.fn();
  render(<RefundCTA showConfirmationPopup onRefundRequestSuccess={onSuccess} />);
  press('Initiate Refund');
  press("Yes, I'm not satisfied");
  press("Yes, I'm not satisfied");
  await waitFor(() => expect(onSuccess).toHaveBeenCalledTimes(1));
  expect(toast.text).toBe('Refund successfully initiated');
  expect(marketplace.requests.filter(({ path }) => path.includes('/refund/initiate'))).toHaveLength(1);
});

// The last column is the number of refund requests in the whole test. With 2, the first attempt
// failed and a second one succeeds after the recovery; with 1, the first attempt already counts as
// done although its answer was lost.
it.each([
  ['a refused request', { status: 400 }, 'Something went wrong, please try again', 2],
  ['a request whose answer got lost', { lost: true }, 'Refund successfully initiated', 1],
  ['a request that a web page answered', { body: '<html>' }, expect.stringContaining('isn’t known'), 2],
])('shows the actual result of %s', async (_, failure, words, requests) => {
  // The toast's text outlives a test. Without this reset, the success text of an earlier row could
  // satisfy the wait below at once.
  toast.text = '';
  marketplace.fail('*/refund/initiate*', failure);
  await getStore(HomeStore).populateRefundConfig();
  render(<RefundCTA />);
  press('Initiate Refund');
  await waitFor(() => expect(toast.text).toEqual(words));
  marketplace.recover();
  if (requests === 2) {
    press('Initiate Refund');
    await waitFor(() => expect(toast.text).toBe('Refund successfully initiated'));
  }
  expect(marketplace.requests.filter(({ path }) => path.includes('/refund/initiate'))).toHaveLength(requests);
});

// The reload of the configuration fails here, so the card can vanish only because RefundRequest
// clears the flag itself before it reloads.
it('isn’t offered again after a success, even if the configuration can’t be reloaded', async () => {
  toast.text = '';
  const homeStore = new HomeStore();
  homeStore.refundFeatureEnabled = true;
  marketplace.fail('*/refund/config*');
  render(<RefundRequest homeStore={homeStore} />);
  press('Initiate Refund');
  await waitFor(() => expect(toast.text).toBe('Refund successfully initiated'));
  expect(screen.toJSON()).toBeNull();
});

// Each row lacks one of the two required parts. The first fails for its missing heading, not for
// its empty list, as an empty array is truthy.
it.each([{ fields: [] }, { form_header: 'Tell us' }])('shows an error if the form is %j', async (body) => {
  toast.text = '';
  marketplace.fail('*/refund/form-config*', { body });
  render(<RefundCTAV2 homeStore={getStore(HomeStore)} />);
  press('Initiate refund');
  await waitFor(() => expect(toast.text).toBe('Could not open support form'));
});

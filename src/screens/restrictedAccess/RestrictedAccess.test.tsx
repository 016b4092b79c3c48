/*
 * Checks the restricted-access sheet in two situations: a return of the app to the front with a
 * new reason, and an upload page that can't be loaded at first. App state changes are simulated by
 * calling the listener that the component registered. The upload address comes from the simulated
 * marketplace, and the opening of a tab is mocked.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { StorageKeys } from '@/core/session/StorageKeys';
import { toast } from '@/core/showToast';
import * as links from '@/platform/links';
import { useMarketplace } from '@marketplace/testing';
import RestrictedAccess from './RestrictedAccess';

const marketplace = useMarketplace();
const listen = jest.spyOn(AppState, 'addEventListener');
const openTab = jest.spyOn(links, 'openInAppTab').mockResolvedValue();
const BANNER = '/api/employer/jobposting/document-banner-details/';

it('reloads the status when the app comes back to the front, and shows only the new reason', () => {
  const refetchStatus = jest.fn();
  const sheet = (content: object) => (
    <RestrictedAccess modalContent={content} closeModal={() => {}} refetchStatus={refetchStatus} />
  );
  const { rerender } = render(sheet({ title: 'On hold', help_text: 'Write <b>now</b>', reason_text: 'No papers' }));
  // The second argument of addEventListener is the handler of the component.
  const change = listen.mock.lastCall![1];
  // The counts are cumulative: the first change is ignored though it is active, and the second
  // active one reloads.
  for (const [state, calls] of [
    ['active', 0],
    ['background', 0],
    ['active', 1],
  ] as const) {
    change(state);
    expect(refetchStatus).toHaveBeenCalledTimes(calls);
  }
  screen.getByText('now');
  rerender(sheet({ title: 'Still on hold' }));
  screen.getByText('Still on hold');
  expect(screen.queryByText('now')).toBeNull();
  expect(screen.queryByText('No papers')).toBeNull();
});

it('requests the upload page again on a tap if that has failed, and logs out', async () => {
  // Must precede render, because the sheet requests the address as soon as it mounts.
  marketplace.fail(BANNER);
  const closeModal = jest.fn();
  const logOut = jest.spyOn(StorageKeys, 'clearAllData').mockReturnValue();
  render(
    <RestrictedAccess
      modalContent={{ component: 'document_upload' }}
      closeModal={closeModal}
      refetchStatus={() => {}}
    />,
  );
  // Waits for the first request to fail before its answer is replaced.
  await waitFor(() => expect(toast.text).toMatch('Something went wrong'));
  // With status 200 and a body, the same helper supplies a successful answer.
  marketplace.fail(BANNER, { status: 200, body: { redirect_url: 'https://zentrovia.example/upload' } });
  await act(async () => fireEvent.press(screen.getByText('Upload')));
  await waitFor(() => expect(openTab).toHaveBeenCalledWith('https://zentrovia.example/upload'));
  fireEvent.press(screen.getByRole('button', { name: 'Close and log out' }));
  expect(closeModal).toHaveBeenCalled();
  expect(logOut).toHaveBeenCalled();
});

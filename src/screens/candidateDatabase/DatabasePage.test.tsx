/*
 * Tests the database page as a user would work with it, by roles, labels and texts, against the
 * simulated marketplace service. Most tests go through openPage, which sets the route, signs in
 * and waits for the list. Answers that differ from the usual ones are set with marketplace.fail
 * before the step that triggers the request. The test of focus renders the page itself, because it
 * needs a navigator that it can control, and the test of the last page renders only the
 * pagination.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { callEditJob } from '@/api/callEditJob';
import { PayloadCodec } from '@/core/PayloadCodec';
import { useMarketplace } from '@marketplace/testing';
import { CANDIDATES } from '@/stores/candidateDatabase/testPage';
import { signInAs } from '../../../jest/signInAs';
import DatabasePage from './DatabasePage';
import { Pagination } from './Pagination';

/**
 * Jest moves jest.mock above the imports and lets its factory use outer variables only if their
 * names start with "mock". The variable is read when useRoute is called, so a test can replace it
 * before rendering.
 */
let mockParams = { jobpost_id: 3001, tab: 1 };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useRoute: () => ({ params: mockParams }),
}));

const marketplace = useMarketplace();
const STATUS = '/api/employer/view-candidate/mark-candidate-status';

/**
 * The order matters: route and session have to be in place before the page renders, as it reads
 * them from then on.
 */
async function openPage(jobpost_id: number) {
  mockParams = { jobpost_id, tab: 1 };
  signInAs(4213);
  render(<DatabasePage />);
  await screen.findAllByRole('checkbox');
}
/**
 * Takes the first match, since several cards can have a button of the same name. The search waits
 * for a match and fails if none comes, so the first element exists.
 */
const press = async (name: string | RegExp) => fireEvent.press((await screen.findAllByRole('button', { name }))[0]!);

// Each row holds a job post, a text that its cards must show and one that they must not.
it.each([
  [3001, /^Is this candidate relevant/, /^Education$/],
  [3003, /^Education$/, /^Is this candidate relevant/],
])('shows the cards of job post %i in the layout that the service has chosen', async (id, shown, hidden) => {
  await openPage(id);
  expect(screen.queryAllByText(shown)).toHaveLength(10);
  expect(screen.queryByText(hidden)).toBeNull();
});

it('leaves out facts that aren’t known', async () => {
  const candidates_data = { data: [{ id: 1, full_name: 'Asha', gender: 'female' }] };
  // Here it sets a successful answer whose only candidate has a name and a gender but nothing
  // about English.
  marketplace.fail(CANDIDATES, {
    body: { verification_status: 'paid', export_allowed: true, card_version: 2, candidates_data },
  });
  await openPage(3001);
  screen.getByText('Female');
  expect(screen.queryByText(/english/i)).toBeNull();
});

it('starts anew on the same tab when it is in front again after its job post may have been edited', async () => {
  let isFocused = true;
  const listeners: (() => void)[] = [];
  // Changes the flag before telling the listeners, so that one that asks isFocused gets the new
  // value.
  const setFocus = (value: boolean) =>
    act(() => {
      isFocused = value;
      listeners.forEach((tell) => tell());
    });
  // Has just the two methods that this test provides for. It ignores the event name, so listeners
  // for gaining and for losing focus are all told of both changes. Removing a listener does
  // nothing.
  const navigator = {
    isFocused: () => isFocused,
    addListener: (_: string, tell: () => void) => {
      listeners.push(tell);
      return () => {};
    },
  } as unknown as ComponentProps<typeof NavigationContext>['value'];
  mockParams = { jobpost_id: 3001, tab: 1 };
  signInAs(4213);
  render(<DatabasePage />, {
    wrapper: ({ children }) => <NavigationContext value={navigator}>{children}</NavigationContext>,
  });
  fireEvent.press(await screen.findByRole('tab', { name: /^Unlocked/ }));
  fireEvent.changeText(screen.getByLabelText('Search candidates'), 'Asha');
  // Edits a job while the page is in the background, and checks that the search text survives
  // until the page is in front again.
  const edit = async (id: number, job_title: string) => {
    setFocus(false);
    await act(() => callEditJob(id, { job_title }, { job_title }));
    screen.getByDisplayValue('Asha');
    setFocus(true);
  };

  // Two edits that must not reset the page: one of another job post, and one of its own that the
  // service rejects with status 400.
  await edit(3002, 'Night Guard');
  const EDIT = '/api/employer/jobposting/edit/*';
  marketplace.fail(EDIT, { status: 400 });
  await edit(3001, 'Day Cook');
  screen.getByDisplayValue('Asha');

  // The answer gets lost, so the app can't know whether the edit was saved. The page has to start
  // anew in that case as well, but only once it has left the front and come back.
  marketplace.fail(EDIT, { lost: true });
  // This edit ends while the page is in front.
  await act(() => callEditJob(3001, { job_title: 'Night Cook' }, { job_title: 'Night Cook' }));
  screen.getByDisplayValue('Asha');
  setFocus(false);
  setFocus(true);
  // Waits for the new title first. Only then has the page started anew, and the search text can be
  // expected to be gone while the tab stays.
  await screen.findByRole('button', { name: /^Night Cook/ });
  expect(screen.queryByDisplayValue('Asha')).toBeNull();
  screen.getByRole('tab', { name: /^Unlocked/, selected: true });
});

it('highlights the typed text, even with special characters', async () => {
  await openPage(3003);
  // Matches only a text element that consists of exactly these characters, which appears once the
  // highlighting splits them off. A lone ")" would be a syntax error in a regular expression if it
  // weren't escaped.
  const marked = () => screen.queryAllByText('Kms)', { exact: true });
  expect(marked()).toEqual([]);
  fireEvent.changeText(screen.getByLabelText('Search candidates'), 'Kms)');
  expect(marked().length).toBeGreaterThan(0);
});

it('returns to the previous status if a new one can’t be saved', async () => {
  await openPage(3001);
  await press('View Phone Number');
  const choose = async (status: string) => {
    await press(/^Select candidate status/);
    await press(status);
  };
  await choose('Hired');
  // Makes sure that the first status is stored before the next request is set to fail, so that
  // there is a saved status to return to.
  await waitFor(() => expect(marketplace.state.contacts.at(-1)).toMatchObject({ status: 'hired' }));
  // The delay keeps the refusal back long enough for the next check to see "Interviewed" on screen
  // before the page returns to "Hired".
  marketplace.fail(STATUS, { body: PayloadCodec.getEncryptedData({ success: false }), delay: 50 });
  await choose('Interviewed');
  screen.getByRole('button', { name: /^Select candidate status: Interviewed, / });
  await screen.findByRole('button', { name: /^Select candidate status: Hired, / });
});

it('offers no next page after the last one, even if that is empty by now', () => {
  // If ten candidates fill a page, 20 results make two pages, so page 3 already lies past the end.
  render(<Pagination currentPage={3} totalResults={20} setCurrentPage={() => {}} />);
  expect(screen.getByRole('button', { name: 'Next page' })).toBeDisabled();
});

it('forgets choices in the filter sheet if it is closed without "Apply"', async () => {
  await openPage(3002);
  // Looks the checkbox up anew each time, because the one found earlier belongs to the sheet that
  // has been closed.
  const open = async () => {
    await press('Filters');
    await press('Gender');
    return screen.getByRole('checkbox', { name: 'Female' });
  };
  fireEvent.press(await open());
  expect(screen.getByRole('checkbox', { name: 'Female' })).toBeChecked();
  await press('Close');
  expect(await open()).not.toBeChecked();
});

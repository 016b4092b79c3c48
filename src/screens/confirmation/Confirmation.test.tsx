/*
 * Renders the real confirmation page in a one-stack navigator against the marketplace test double,
 * and checks what it shows and which page follows. Before each test a login, a job post with a
 * salary and a form store that names this post are put in place; after each test the account data
 * is forgotten. The jump to the next page is replaced by a spy, so the tests read the target route
 * from the spy's first call.
 */
import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { callGetUserConfigAPI } from '@/api/employerConfiguration';
import { navigation, navigationRef } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { _rootStore } from '@/core/stores/rootStore';
import { putStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import Confirmation from './Confirmation';

hurryTimers();
const marketplace = useMarketplace();
/**
 * The spy resolves without navigating, so the page stays mounted after a jump.
 */
const reset = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();
const Page = createStaticNavigation(
  createNativeStackNavigator({ screens: { JobPostInfo: Confirmation, HelpScreen: () => null } }),
);

// The mocks are cleared first, so that calls[0] in a test is that test's own first jump and not
// one left by an earlier test.
beforeEach(() => {
  jest.clearAllMocks();
  LoginModel.setDataWithoutFlagSmith({ ...signedOutRecord(), userId: 4211, token: { access_token: 'tok-4211' } });
  marketplace.state.jobPosts[0]!.form.min_salary = 9000;
  // The tests pass no route params, so the page takes its job post id, 1001, from this store.
  putStore(FormController, Object.assign(new FormController(), { job_post_id: 1001 }));
});
afterEach(forgetAccountData);

it.each([
  ['an employer without a hired plan', false, true, 'PackageList'],
  ['an employer on the hired plan', true, false, 'Drawer'],
])('shows %s the right cards and the right next page', async (_, isHiredPlan, isSelling, next) => {
  await callGetUserConfigAPI();
  // This has to be set before the render, because Confirmation reads the flag just once, in its
  // initial state.
  _rootStore.isHiredPlanApplicable = isHiredPlan;
  render(<Page />);
  screen.getByText('Your job post has been sent');
  await screen.findByText('- Points For You -');
  // The balance, the message on availability and the contact line belong to the selling page only,
  // so each is expected once there and not at all on the hired plan.
  for (const text of ['Wallet Balance: ₹250', 'You take calls every day', 'Need help? Contact us.']) {
    expect(screen.queryAllByText(text)).toHaveLength(isSelling ? 1 : 0);
  }
  // The salary card must stay after its field is cleared.
  fireEvent.changeText(screen.getByLabelText('Minimum salary'), '');
  fireEvent.press(screen.getByText('Update Salary'));
  screen.getByText('Salary should be between ₹1000 to ₹100000');
  fireEvent.press(screen.getByText('No thanks, Skip'));
  expect(reset.mock.calls[0]![0]).toBe(next);
});

it('goes to the next page by itself, but waits while another screen covers it', async () => {
  marketplace.state.jobPosts[0]!.form.min_salary = 90_000;
  marketplace.fail('*/confirm-detail-extended/');
  // The ref ties the shared navigation object to this container, so that the push and pop below
  // act on the rendered stack.
  render(<Page ref={navigationRef as never} />);
  act(() => navigation.push('HelpScreen'));
  // Waits longer than any delay of the page.
  await act(() => new Promise((resolve) => setTimeout(resolve, 6000)));
  // By now the automatic jump would have come if being covered didn't hold it back.
  expect(reset).not.toHaveBeenCalled();
  act(() => navigation.pop());
  await waitFor(() => expect(reset.mock.calls[0]![0]).toBe('PackageList'));
});

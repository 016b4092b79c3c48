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
const reset = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();
const Page = createStaticNavigation(
  createNativeStackNavigator({ screens: { JobPostInfo: Confirmation, HelpScreen: () => null } }),
);

beforeEach(() => {
  jest.clearAllMocks();
  LoginModel.setDataWithoutFlagSmith({ ...signedOutRecord(), userId: 4211, token: { access_token: 'tok-4211' } });
  marketplace.state.jobPosts[0]!.form.min_salary = 9000;
  putStore(FormController, Object.assign(new FormController(), { job_post_id: 1001 }));
});
afterEach(forgetAccountData);

it.each([
  ['an employer without a hired plan', false, true, 'PackageList'],
  ['an employer on the hired plan', true, false, 'Drawer'],
])('shows %s what belongs to the job post', async (_, isHiredPlan, isSelling, next) => {
  await callGetUserConfigAPI();
  _rootStore.isHiredPlanApplicable = isHiredPlan;
  render(<Page />);
  screen.getByText('Your job post has been sent');
  await screen.findByText('- Points For You -');
  for (const text of ['Wallet Balance: ₹250', 'You take calls every day', 'Need help? Contact us.']) {
    expect(screen.queryAllByText(text)).toHaveLength(isSelling ? 1 : 0);
  }
  // The suggestion stays for who empties its field.
  fireEvent.changeText(screen.getByLabelText('Minimum salary'), '');
  fireEvent.press(screen.getByText('Update Salary'));
  screen.getByText('Salary should be between ₹1000 to ₹100000');
  fireEvent.press(screen.getByText('No thanks, Skip'));
  expect(reset.mock.calls[0]![0]).toBe(next);
});

it('leads on by itself, but away from no other screen: then as soon as that is closed', async () => {
  marketplace.state.jobPosts[0]!.form.min_salary = 90_000;
  marketplace.fail('*/confirm-detail-extended/');
  render(<Page ref={navigationRef as never} />);
  act(() => navigation.push('HelpScreen'));
  // Longer than the page waits for anything.
  await act(() => new Promise((resolve) => setTimeout(resolve, 6000)));
  expect(reset).not.toHaveBeenCalled();
  act(() => navigation.pop());
  await waitFor(() => expect(reset.mock.calls[0]![0]).toBe('PackageList'));
});

/*
 * Renders the menu as if it were open and compares the texts on the screen with what each kind of
 * account should see. A test signs in through open(), may reload the account from the marketplace
 * double, and then reads the texts. The double's state can be changed in the middle of a test, and
 * its list of requests shows what was asked for. Sign-in data and stores are shared between tests,
 * so the cleanup after each one matters.
 */
import { DrawerStatusContext } from '@react-navigation/drawer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { PayloadCodec } from '@/core/PayloadCodec';
import { forgetAccountData } from '@/core/session/accountData';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { toast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { secureStorage } from '@/platform/secureStorage';
import { supportChat } from '@/platform/supportChat';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { ProfileStore } from '@/stores/drawer/ProfileStore';
import { SupportChatStore } from '@/stores/help/SupportChatStore';
import { useMarketplace } from '@marketplace/testing';
import { untilAnswered } from '../../../jest/untilAnswered';
import { Drawer } from './Drawer';

const marketplace = useMarketplace();

/**
 * Signs in before rendering, because the first render already reads the user id. The context
 * provider makes useDrawerStatus answer "open" without a navigator around the menu.
 */
function open(userId: number) {
  LoginModel.setDataWithoutFlagSmith({ userId, token: { access_token: `tok-${userId}` } });
  render(
    <DrawerStatusContext.Provider value="open">
      <Drawer />
    </DrawerStatusContext.Provider>,
  );
}

/**
 * Joins all texts with a space between them. A text that ends in a space therefore yields two:
 * "15/50 calls " and "FREE TRIAL" become "15/50 calls  FREE TRIAL", which is why a pattern below
 * has {2}.
 */
const shown = () =>
  screen
    .queryAllByText(/./)
    .map(({ props }) => [props.children].flat(9).join(''))
    .join(' ');

/** The texts above the menu. */
function accountTexts(): string {
  // The label of the first menu entry marks the end of the account texts, so everything from there
  // on is cut off.
  const [firstEntry] = screen.getAllByRole('menuitem');
  return shown().split(String(firstEntry!.props.accessibilityLabel))[0]!.trim();
}

/**
 * act() applies the updates that the answer causes before the test goes on.
 */
const reloadAccount = () => act(() => getStore(HomeStore).callUserInfoAPI().then(untilAnswered));

// Removes the account from memory and from the storage, so that the next test doesn't start with
// this one's data.
afterEach(async () => {
  forgetAccountData();
  await secureStorage.remove(storageKeys.USER_DATA);
});

// The patterns cover the whole text above the menu, from ^ to $, so an extra figure fails too. The
// date is only checked for its shape, such as "31 Dec, 2026". The expired plan expects no text at
// all.
it.each([
  ['a wallet', 4211, /^₹250 Wallet Balance RECHARGE$/],
  ['a free trial', 4212, /^15\/50 calls {2}FREE TRIAL UPGRADE$/],
  ['a corporate plan', 4213, /^\d\d \w{3}, \d{4} Validity 4\/20 Live Jobs 0\/1500 Unlocked$/],
  ['an expired plan', 4214, /^$/],
])('shows the balance or usage of %s', async (_, userId, texts) => {
  open(userId);
  await reloadAccount();
  await act(() => getStore(ProfileStore).getUserConfigData());
  expect(accountTexts()).toMatch(texts);
});

it('shows 0/0 calls for a trial without counts', async () => {
  // Replaces the answer with a trial object that has no counts. The object is still truthy, so the
  // trial row is chosen and its defaults supply both zeros.
  marketplace.fail('/api/employer/payments/employer-configuration', {
    body: PayloadCodec.getEncryptedData({ user_id: 4212, employer_configuration: { free_trial: {} } }),
  });
  open(4212);
  await reloadAccount();
  await act(() => getStore(ProfileStore).getUserConfigData());
  expect(shown()).toMatch(/^0\/0 calls/);
});

it('opens the plans and keeps the previous payment source', async () => {
  // The mock records the call and keeps the test from needing a real navigator.
  const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
  jest.spyOn(navigation, 'closeDrawer').mockReturnValue();
  // Set before the press, so that the comparison below notices if opening the plans overwrites it.
  AppConstants.PAYMENT_SOURCE = 'former';
  open(4211);
  fireEvent.press(await screen.findByText('RECHARGE'));
  expect([navigate.mock.calls, AppConstants.PAYMENT_SOURCE]).toEqual([[['PackageList', { showBack: true }]], 'former']);
  navigate.mockRestore();
});

it('updates the balance while it is open', async () => {
  open(4211);
  await screen.findByText('₹250');
  // Changes the balance on the server's side only. The new amount can reach the screen just
  // through the reload, without a second render() call.
  marketplace.state.employers.find(({ userId }) => userId === 4211)!.walletBalance = 900;
  await reloadAccount();
  await screen.findByText('₹900');
});

it('offers the support chat if there is one, and asks for a Play Store rating after a good score', async () => {
  const live = { isLive: true };
  open(4211);
  await screen.findByText('₹250');
  // Checked before the configuration is set, which proves that the entry depends on it.
  expect(screen.queryByText('Help')).toBeNull();
  act(() => {
    getStore(SupportChatStore).freshWorksConfig = live;
  });
  fireEvent.press(screen.getByText('Help'));
  expect(supportChat.isOpen()).toBe(true);

  fireEvent.press(screen.getByText('Rate Us'));
  // "Okay" ends with the thanks and a closed sheet. "Good" below leads to the Play Store question
  // instead.
  fireEvent.press(screen.getByText('Okay'));
  expect(toast.text).toBe('Thank you for the feedback');
  expect(screen.queryByText('Okay')).toBeNull();
  fireEvent.press(screen.getByText('Rate Us'));
  fireEvent.press(screen.getByText('Good'));
  // getByText throws if nothing matches, so this line is a check by itself.
  screen.getByText(/Please rate us/);
  expect(marketplace.state.feedback).toEqual([]);
});

it('loads nothing without a sign-in', async () => {
  // User id 0 counts as signed out.
  open(0);
  await act(() => secureStorage.has(storageKeys.USER_DATA));
  expect(shown()).toBe('');
  // Logged events are left out of the comparison, since they may be sent without an account.
  expect(marketplace.requests.filter(({ path }) => !path.includes('log_event'))).toEqual([]);
});

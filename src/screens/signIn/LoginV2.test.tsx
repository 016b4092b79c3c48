/*
 * Tests the sign-in screen as a user meets it, from typing a phone number to being signed in,
 * against a simulated marketplace server. Each test starts with a freshly rendered screen. The
 * marketplace can make the request for a code fail or answer late, and it tells which code was
 * sent, so the tests can enter that code.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { navigation } from '@/core/navigation/navigation';
import { LoginModel } from '@/core/session/LoginModel';
import * as toasts from '@/core/showToast';
import { getLocalCacheItem } from '@/core/utility/localCache';
import { EventTransfer } from '@/platform/eventTransfer';
import { useMarketplace } from '@marketplace/testing';
import LoginV2 from './LoginV2';

const marketplace = useMarketplace();
// Replaces the navigation with a resolved promise, so a finished sign-in doesn't need a real
// navigator.
jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();

const showToast = jest.spyOn(toasts, 'showToast').mockReturnValue();
const SEND_CODE = '/api/auth/employer/verify-username/';

const phoneField = () => screen.getByLabelText('Mobile Number');
const button = (name: string) => screen.getByRole('button', { name });

beforeEach(async () => {
  render(<LoginV2 />);
  // Waits until the screen has loaded the list of languages.
  await waitFor(async () => expect(await getLocalCacheItem('available-languages')).not.toBeNull());
});

it('accepts a phone number in any notation', () => {
  for (const [typed, digits] of [
    ['98765-4321', '987654321'],
    ['98765 43210', '9876543210'],
    ['+91 98765-43210', '9876543210'],
    ['09876543210', '9876543210'],
    ['98765432109', '9876543210'],
  ] as const) {
    // The prefixes +91 and 0 are dropped, and so is an eleventh digit. The first sample has nine
    // digits, so its button must stay disabled.
    fireEvent.changeText(phoneField(), typed);
    expect(phoneField().props.value).toBe(digits);
    expect(button('Proceed').props.accessibilityState.disabled).toBe(digits.length !== 10);
  }
  fireEvent.changeText(phoneField(), '');
  // Types key by key, as a keyboard would. The space and the last two digits must leave the value
  // unchanged.
  for (const key of '98765 4321012') fireEvent.changeText(phoneField(), phoneField().props.value + key);
  expect(phoneField().props.value).toBe('9876543210');
});

it('signs in without a tap after the phone has read the code from an SMS', async () => {
  // The spy is set after the first render, so it records the listeners that the screen adds at
  // later steps.
  const listen = jest.spyOn(EventTransfer, 'addListener');
  fireEvent.changeText(phoneField(), '9876543210');
  fireEvent.press(button('Proceed'));
  marketplace.fail(SEND_CODE);
  fireEvent.press(await screen.findByText('Generate OTP'));
  await waitFor(() => expect(showToast).toHaveBeenCalledWith('Something went wrong'));
  screen.getByText('+91 9876543210');
  marketplace.recover();
  fireEvent.press(screen.getByText('Login via Password'));
  fireEvent.press(await screen.findByText('Generate OTP'));
  await screen.findByText('OTP sent to +91 9876543210');
  await waitFor(() => expect(marketplace.codeSentTo('9876543210')).toBeDefined());

  const code = marketplace.codeSentTo('9876543210') ?? '';
  // Takes the handler of the latest listener, since earlier ones belong to steps that have passed.
  const [, read] = listen.mock.lastCall ?? [];
  // Sends the code as a number, which the screen has to turn into text before it can fill the
  // boxes.
  act(() => read?.({ otp: Number(code) } as never));
  expect(screen.getByLabelText('Enter OTP 4').props.value).toBe(code[3]);
  await waitFor(() => expect(LoginModel.data.userId).toBe(4211));
});

it('signs in with a code whose SMS arrives before the answer to its request', async () => {
  // Clears the user id, so that the last expectation can't be met by an earlier sign-in.
  LoginModel.resetLogindata();
  fireEvent.changeText(phoneField(), '9876543210');
  fireEvent.press(button('Proceed'));
  marketplace.fail(SEND_CODE, { delay: 1500 });
  fireEvent.press(await screen.findByText('Generate OTP'));
  await waitFor(() => expect(marketplace.codeSentTo('9876543210')).toBeDefined());
  // Puts the whole code into the first box, which spreads it over the others.
  fireEvent.changeText(screen.getByLabelText('Enter OTP 1'), marketplace.codeSentTo('9876543210'));
  fireEvent.press(screen.getByText('Login as recruiter'));
  await waitFor(() => expect(LoginModel.data.userId).toBe(4211));
});

/*
 * Runs the sign-in code screen against the marketplace test setup and plays the part of the phone
 * that reads an SMS. It refuses the same code twice with a resend in between, then opens the
 * screen again to check that nothing is left over.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getStore } from '@/core/stores/useStore';
import { EventTransfer } from '@/platform/eventTransfer';
import { EnterOtpScreenStore } from '@/stores/signIn/EnterOtpScreenStore';
import { useMarketplace } from '@marketplace/testing';
import EnterOtpScreen from './EnterOtpScreen';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useRoute: () => ({ params: { userId: '9876543210', fromNewUser: true } }),
}));

useMarketplace();

const code = () =>
  screen
    .getAllByLabelText(/^Verification Code \d/)
    .map((box) => box.props.value)
    .join('');

it('shows the code of each SMS, and is empty when it is opened again after a refused code', async () => {
  const listen = jest.spyOn(EventTransfer, 'addListener');
  const { unmount } = render(<EnterOtpScreen />);
  // The second argument of `addListener` is the screen's own handler; calling it delivers an SMS.
  const [, read] = listen.mock.lastCall ?? [];
  const readRefusedCode = async () => {
    act(() => read?.({ otp: '0000' } as never));
    await screen.findByText('OTP is invalid or expired');
    expect(code()).toBe('0000');
  };
  await readRefusedCode();
  // The input refills its cells only when `autoOtpFill` changes, so showing 0000 a second time
  // needs the stored code to change in between.
  fireEvent(screen.getByLabelText('Verification Code 2'), 'focus');
  expect(code()).toBe('0');
  await act(() => getStore(EnterOtpScreenStore).callLoginWithOtp());
  await readRefusedCode();

  unmount();
  render(<EnterOtpScreen />);
  expect(code()).toBe('');
});

import { useMarketplace } from '@marketplace/testing';
import { act, render, screen } from '@testing-library/react-native';
import { EventTransfer } from '@/platform/eventTransfer';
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

it('opens with empty boxes after an SMS whose code was refused', async () => {
  const listen = jest.spyOn(EventTransfer, 'addListener');
  const { unmount } = render(<EnterOtpScreen />);
  const [, read] = listen.mock.lastCall ?? [];
  act(() => read?.({ otp: '0000' } as never));
  await screen.findByText('OTP is invalid or expired');
  expect(code()).toBe('0000');

  unmount();
  render(<EnterOtpScreen />);
  expect(code()).toBe('');
});

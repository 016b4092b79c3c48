/*
 * Tests the code input alone, with mocks in place of its parent's callbacks and a simulated clock
 * for the countdown.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { OtpInput, type OtpInputHandle } from './OtpInput';

const ref = createRef<OtpInputHandle>();
const setOtp = jest.fn();
const setOtpError = jest.fn();
const resendOtp = jest.fn();

// The fake timers must be in place before the render, because the countdown starts with it. The
// mocks are shared by all tests, so their calls are cleared.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  render(<OtpInput ref={ref} setOtp={setOtp} setOtpError={setOtpError} resendOtp={resendOtp} otpError={undefined} />);
});
afterEach(() => jest.useRealTimers());

const box = (position: number) => screen.getByLabelText(`Enter OTP ${position}`);
/**
 * A focused box that is filled holds a space instead of its digit, so this gives the code only
 * while no filled box has the focus.
 */
const shown = () => [1, 2, 3, 4].map((position) => box(position).props.value).join('');

it('joins the typed digits, spreads a pasted code over the boxes, and lets a digit be corrected', () => {
  fireEvent.changeText(box(1), '4');
  // Box 2 is still empty, and the joined code simply skips it: 4 and 2 give 42.
  fireEvent.changeText(box(3), '2');
  expect(setOtp).toHaveBeenLastCalledWith('42');
  expect(setOtpError).toHaveBeenLastCalledWith(undefined);

  fireEvent.changeText(box(2), '48 21');
  expect(setOtp).toHaveBeenLastCalledWith('4821');
  expect(shown()).toBe('4821');

  fireEvent(box(2), 'focus');
  // Typing after the placeholder gives a space and a 7. The space is dropped, and 7 replaces the
  // 8.
  fireEvent.changeText(box(2), `${box(2).props.value}7`);
  fireEvent(box(2), 'blur');
  expect(shown()).toBe('4721');
});

it('shows a code that its parent sets, without reporting it', () => {
  act(() => ref.current?.setOTPArr('4821'));
  expect(shown()).toBe('4821');
  expect(setOtp).not.toHaveBeenCalled();
});

it('offers a new code after 30 seconds, and then restarts the countdown', () => {
  const resend = () => fireEvent.press(screen.getByText('Resend OTP'));
  const pass = (seconds: number) => {
    // Each second has its own act, so React applies one tick before the next.
    for (let second = 0; second < seconds; second++) act(() => jest.advanceTimersByTime(1000));
  };
  act(() => ref.current?.setOTPArr('4821'));
  screen.getByText('00:30');
  pass(18);
  screen.getByText('00:12');
  resend();
  expect(resendOtp).not.toHaveBeenCalled();

  // Only 12 seconds are left, so 20 more show that the countdown stops at zero.
  pass(20);
  screen.getByText('00:00');
  resend();
  expect(resendOtp).toHaveBeenCalledTimes(1);
  expect(setOtp).toHaveBeenLastCalledWith('');
  expect(shown()).toBe('');
  pass(1);
  screen.getByText('00:29');
});

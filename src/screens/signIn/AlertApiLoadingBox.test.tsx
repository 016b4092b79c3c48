/*
 * Exercises the dialog without a real animation: the mocked player keeps its latest props, and the
 * test ends each segment by hand. It lets the waiting part repeat, then supplies an answer and
 * checks that the result's text and button wait for the running segment and the result segment.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { LottieAnimationProps } from '@/platform/interfaces';
import { AlertApiLoadingBox } from './AlertApiLoadingBox';

let playing: LottieAnimationProps;
jest.mock('@/platform/LottieAnimation', () => ({
  LottieAnimation: (props: LottieAnimationProps) => {
    playing = props;
    return null;
  },
}));

const onOk = jest.fn();
const box = (answer?: { title: string; isSuccess: boolean }) => (
  <AlertApiLoadingBox
    title="Please wait"
    isLoadingDone={answer !== undefined}
    isSuccess={false}
    onPositiveButtonClicked={onOk}
    onCrossClick={() => {}}
    {...answer}
  />
);
/**
 * Copies the props before the call, because `onFinish` rerenders the dialog and the mock then
 * overwrites `playing` with the next segment.
 */
const playToEnd = () => {
  const { segment, onFinish } = playing;
  act(() => onFinish?.());
  return segment;
};

it.each([
  [true, 'Password sent', [239, 386]],
  [false, 'Something went wrong', [658, 819]],
])(
  'plays the animation of the result (success: %s) before it shows the text and the button',
  (isSuccess, title, result) => {
    render(box());
    expect([playToEnd(), playToEnd()]).toEqual([
      [0, 120],
      [4, 120],
    ]);

    screen.rerender(box({ title, isSuccess }));
    expect(playToEnd()).toEqual([4, 120]);
    screen.getByText('Please wait');
    expect(screen.queryByRole('button', { name: 'OK' })).toBeNull();

    expect(playToEnd()).toEqual(result);
    screen.getByText(title);
    fireEvent.press(screen.getByRole('button', { name: 'OK' }));
    expect(onOk).toHaveBeenCalled();
  },
);

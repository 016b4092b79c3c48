/*
 * Takes a tooltip through its two measurements and then closes it by a touch. `Page` keeps the
 * visibility as a caller would, and `TooltipLayer` draws the box and passes the touch on to
 * `onClose`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Tooltip } from './Tooltip';
import { TooltipLayer } from './TooltipLayer';
import { Touchable } from './Touchable';

function Page({ recharge }: { recharge: () => void }) {
  const [isVisible, setIsVisible] = useState(true);
  return (
    <Tooltip isVisible={isVisible} onClose={() => setIsVisible(false)} content={<Text>Recharge here</Text>}>
      <Touchable label="Recharge" onPress={recharge} />
    </Tooltip>
  );
}

type Report = Parameters<View['measureInWindow']>[0];

it('appears once its position is measured, and closes by a tap on a button, which still works', () => {
  // The mock only keeps the callback, so the test decides when the position arrives.
  let reportPlace: Report = () => {};
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((report) => {
    reportPlace = report;
  });
  const recharge = jest.fn();
  render(
    <TooltipLayer>
      <Page recharge={recharge} />
    </TooltipLayer>,
  );
  expect(screen.queryByText('Recharge here')).toBeNull();
  // The box is now rendered from 60 + 36 + 8 = 104 downwards, but stays transparent until its own
  // height is known.
  act(() => reportPlace(290, 60, 90, 36));
  expect(screen.getByText('Recharge here')).not.toBeVisible();
  // The event goes up from the text to the box, whose `onLayout` stores the height.
  fireEvent(screen.getByText('Recharge here'), 'layout', { nativeEvent: { layout: { height: 60 } } });
  expect(screen.getByText('Recharge here')).toBeVisible();
  const button = screen.getByRole('button', { name: 'Recharge' });
  // React Native asks the outer views first whether they handle a touch.
  fireEvent(button, 'startShouldSetResponderCapture');
  // The press alone wouldn't close the tooltip; the capture event before it does.
  fireEvent.press(button);
  expect(screen.queryByText('Recharge here')).toBeNull();
  expect(recharge).toHaveBeenCalledTimes(1);
});

import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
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

it('is closed by a tap on what it explains, which does what it always does', () => {
  const recharge = jest.fn();
  render(
    <TooltipLayer>
      <Page recharge={recharge} />
    </TooltipLayer>,
  );
  screen.getByText('Recharge here');
  const button = screen.getByRole('button', { name: 'Recharge' });
  // The phone asks from the outside in who takes a touch.
  fireEvent(button, 'startShouldSetResponderCapture');
  fireEvent.press(button);
  expect(screen.queryByText('Recharge here')).toBeNull();
  expect(recharge).toHaveBeenCalledTimes(1);
});

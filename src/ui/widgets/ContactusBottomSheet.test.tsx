/*
 * Goes through the sheet once with a mocked support number: a press before the number is loaded,
 * then the number's link and both buttons. Dialling and logging are replaced by spies, so nothing
 * is really called or sent.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { getSupportContactNumber } from '@/core/utility/getSupportContactNumber';
import * as outsideApps from '@/core/utility/outsideApps';
import { ContactusBottomSheet } from './ContactusBottomSheet';

jest.mock('@/core/utility/getSupportContactNumber');

it('calls the support number from the link and the button, once it is loaded', async () => {
  const logEvent = jest.spyOn(AppAnalytics, 'logEvent').mockReturnValue();
  const dial = jest.spyOn(outsideApps, 'callToNumber').mockReturnValue();
  jest.mocked(getSupportContactNumber).mockResolvedValue('08011112222');
  const close = jest.fn();
  render(<ContactusBottomSheet source="JPF" close={close} />);

  // The number is still pending at this point, so the button is disabled and the press must have
  // no effect.
  fireEvent.press(screen.getByText('Call Support'));
  expect(dial).not.toHaveBeenCalled();

  fireEvent.press(await screen.findByText('08011112222'));
  fireEvent.press(screen.getByText('Call Support'));
  fireEvent.press(screen.getByText('Back'));
  expect(dial.mock.calls).toEqual([['08011112222'], ['08011112222']]);
  expect(close).toHaveBeenCalledTimes(1);
  // Comparing the whole list also shows that the early press logged nothing, since it would add a
  // second `contact_bottomsheet_call`.
  expect(logEvent.mock.calls).toEqual(
    ['mount_contact_us_bottomsheet', 'contact_us_call', 'contact_bottomsheet_call', 'contact_bottomsheet_back'].map(
      (name) => [name, { source: 'JPF' }],
    ),
  );
});

/*
 * Runs `currentPosition` against a replaced location library and a replaced alert, and checks both
 * the result and the order in which the person was asked. Both fakes write to one list, which is
 * compared with the expected steps.
 */
import * as Location from 'expo-location';
import { Alert } from 'react-native';
import { currentPosition } from './position.android';

jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: jest.fn(),
  requestForegroundPermissionsAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
}));

const coords = { latitude: 19.1, longitude: 72.9 };
const steps: string[] = [];

// After the name come the permission found, the answer to a request, the expected steps and the
// expected position.
it.each([
  ['was never asked for', { status: 'undetermined', canAskAgain: true }, true, ['request'], coords],
  ['was refused', { status: 'denied', canAskAgain: true }, true, ['question', 'request'], coords],
  ['was refused for good', { status: 'denied', canAskAgain: false }, false, ['request'], undefined],
  ['was allowed', { status: 'granted', canAskAgain: true, granted: true }, true, [], coords],
])('explains and asks for a permission that %s', async (_, permission, granted, asked, position) => {
  steps.length = 0;
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => {
    steps.push('question');
    // Pressing the button at once lets the code go on to the request.
    buttons?.[0]?.onPress?.();
  });
  // The default comes first, so that the last row can replace it with true.
  jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValue({ granted: false, ...permission } as never);
  jest.mocked(Location.requestForegroundPermissionsAsync).mockImplementation(async () => {
    steps.push('request');
    return { granted } as never;
  });
  jest.mocked(Location.getLastKnownPositionAsync).mockResolvedValue({ coords } as never);
  expect(await currentPosition({ title: 'Location Permission', message: 'Why' })).toEqual(position);
  expect(steps).toEqual(asked);
});

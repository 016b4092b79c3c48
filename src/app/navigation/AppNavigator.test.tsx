/*
 * Draws the real navigator with a few mocked screens, and checks which screens wait for the
 * feature flags and what is shown when a screen throws. `NetworkLogger` is the probe in both
 * tests: its mock first records a flag at each drawing, and later throws until it is told to stop.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { navigation, navigationRef } from '@/core/navigation/navigation';
import { FLAGSMITH_FEATURES, initialiseFlagSmith } from '@/core/flags/FlagSmithSetup';
import { LoginModel } from '@/core/session/LoginModel';
import { RouteNames } from '@/core/navigation/RouteNames';
import { featureFlags } from '@/platform/featureFlags';
import NetworkLogger from '@/screens/networkLogger/NetworkLogger';
import { useMarketplace } from '@marketplace/testing';
import { AppNavigator } from './AppNavigator';

jest.mock('@/screens/networkLogger/NetworkLogger', () => ({ __esModule: true, default: jest.fn() }));
jest.mock('./DrawerNavigator', () => ({ __esModule: true, default: () => 'The home' }));
jest.mock('@/screens/confirmation/Confirmation', () => ({ __esModule: true, default: () => 'The new job post' }));
const marketplace = useMarketplace();

test('a screen can read the feature flags while it is drawn, but some screens open without them', async () => {
  const read: boolean[] = [];
  jest.mocked(NetworkLogger).mockImplementation(() => {
    read.push(featureFlags.hasFeature(FLAGSMITH_FEATURES.TOP_UP));
    return null as never;
  });
  // The delay keeps the flags away while the first two screens open. The check after the loop
  // confirms that they are still missing then.
  marketplace.fail('/api/flags/external/*', { delay: 1000 });
  render(
    <NavigationContainer ref={navigationRef}>
      <AppNavigator />
    </NavigationContainer>,
  );
  const flags = initialiseFlagSmith();
  for (const [name, text] of [
    [RouteNames.HomeNew, 'The home'],
    [RouteNames.JobPostInfo, 'The new job post'],
  ] as const) {
    act(() => navigation.navigate(name));
    // The mocked screens return bare strings without a `Text` element, which the text queries
    // don't find, so the drawn tree is searched as JSON.
    await waitFor(() => expect(JSON.stringify(screen.toJSON())).toContain(text));
  }
  expect(featureFlags.hasFeature(FLAGSMITH_FEATURES.TOP_UP)).toBe(false);
  act(() => navigation.navigate(RouteNames.NetworkLogger));
  await screen.findByText('Network Requests');
  await act(() => flags);
  // The first entry counts: had the screen been drawn before the flags arrived, it would be false,
  // and later drawings couldn't change it.
  await waitFor(() => expect(read[0]).toBe(true));
});

test('a screen that throws while it is drawn offers Retry and a link home, and the others keep working', async () => {
  // React logs an error that a boundary catches, which would fill the test's output.
  jest.spyOn(console, 'error').mockReturnValue();
  const draw = jest.mocked(NetworkLogger).mockImplementation(() => {
    throw new TypeError('length of undefined');
  });
  render(
    <NavigationContainer ref={navigationRef}>
      <AppNavigator />
    </NavigationContainer>,
  );
  await LoginModel.setData({ userId: 4211 });
  const open = () => act(() => navigation.navigate(RouteNames.NetworkLogger));

  open();
  await screen.findByText('Something went wrong, please try again later.');
  fireEvent.press(screen.getByText('Back to Jobs'));
  await waitFor(() => expect(navigation.currentRoute()).toBe(RouteNames.HomeNew));

  open();
  await screen.findByText('Retry');
  // The screen must stop throwing before Retry is pressed, or the new drawing would fail as well.
  draw.mockReturnValue(null as never);
  fireEvent.press(screen.getByText('Retry'));
  expect(screen.queryByText('Retry')).toBeNull();
  // Retry draws the same screen again in place, without leaving its route.
  expect(navigation.currentRoute()).toBe(RouteNames.NetworkLogger);
});

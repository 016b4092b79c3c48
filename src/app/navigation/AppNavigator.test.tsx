import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { navigation, navigationRef } from '@/core/navigation/navigation';
import { LoginModel } from '@/core/session/LoginModel';
import { RouteNames } from '@/core/navigation/RouteNames';
import NetworkLogger from '@/screens/networkLogger/NetworkLogger';
import { useMarketplace } from '@marketplace/testing';
import { AppNavigator } from './AppNavigator';

jest.mock('@/screens/networkLogger/NetworkLogger', () => ({ __esModule: true, default: jest.fn() }));
jest.mock('./DrawerNavigator', () => ({ __esModule: true, default: () => null }));
useMarketplace();

test('a screen that throws while it is drawn offers Retry and a link home, and the others keep working', async () => {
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
  draw.mockReturnValue(null as never);
  fireEvent.press(screen.getByText('Retry'));
  expect(screen.queryByText('Retry')).toBeNull();
  expect(navigation.currentRoute()).toBe(RouteNames.NetworkLogger);
});

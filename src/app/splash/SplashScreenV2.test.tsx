/*
 * Renders the splash screen in a real navigator, completes the sign-in late and checks that the
 * home opens exactly once.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, waitFor } from '@testing-library/react-native';
import { navigation, navigationRef } from '@/core/navigation/navigation';
import { LoginModel } from '@/core/session/LoginModel';
import { reportRestore } from '@/core/session/sessionRestore';
import { pause } from '@/core/utility/pause';
import { splash } from '@/platform/splash';
import { useMarketplace } from '@marketplace/testing';
import { SplashScreenV2 } from './SplashScreenV2';

useMarketplace();

test('opens the home once, even if the sign-in is restored after the splash’s minimum time', async () => {
  // The splash counts as visible with no time left, so only the sign-in is still awaited.
  jest.spyOn(splash, 'liesOverApp').mockReturnValue(true);
  jest.spyOn(splash, 'remaining').mockReturnValue(0);
  // The spy calls through, so the stack really changes to `Drawer`.
  const opening = jest.spyOn(navigation, 'navigateAndReset');
  const Stack = createNativeStackNavigator();
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="SplashScreenV2" component={SplashScreenV2} />
        <Stack.Screen name="Drawer">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Lets the splash's time run out before the sign-in is restored.
  await pause(100);
  await LoginModel.setData({ userId: 4211, token: { access_token: 'tok-4211' } });
  reportRestore('applied');
  await waitFor(() => expect(navigation.currentRoute()).toBe('Drawer'));
  // A second opening could follow the first, so the count is taken only after a pause.
  await pause(100);
  expect(opening).toHaveBeenCalledTimes(1);
});

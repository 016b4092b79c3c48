/*
 * Checks when windows and tooltips are visible, which depends on two pieces of shared state: the
 * account restriction in `_rootStore` and the screen that is in front. The tests change this state
 * inside `act`, so that observers render again before the next query. Setting the restriction back
 * to null and popping the second screen also prove that what was hidden returns.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { navigation, navigationRef } from '@/core/navigation/navigation';
import { _rootStore } from '@/core/stores/rootStore';
import { AlertHelperBox } from './AlertHelperBox';
import { BottomSheet } from './BottomSheet';
import { Tooltip } from './Tooltip';
import { OverAll } from './Window';

it('shows only the sheet about the restriction while an account is restricted', () => {
  // Reports a fixed rectangle at once: x 300, y 40, width 24, height 34.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((report) => report(300, 40, 24, 34));
  render(
    <>
      <OverAll value={true}>
        <BottomSheet>
          <Text>On hold</Text>
        </BottomSheet>
      </OverAll>
      <AlertHelperBox title="Update" />
      <Tooltip isVisible onClose={() => {}} content={<Text>Recharge here</Text>}>
        <Text>Home</Text>
      </Tooltip>
    </>,
  );
  // The result keeps the order of this list, not that on the screen.
  const shown = () => ['On hold', 'Update', 'Recharge here', 'Home'].filter((text) => screen.queryByText(text));
  // An empty object is enough, because `useMayCover` only tests whether the content is truthy.
  // "Home" stays, as it is the tooltip's child and not its content.
  act(() => _rootStore.setRestrictUserModalContent({}));
  expect(shown()).toEqual(['On hold', 'Home']);
  act(() => _rootStore.setRestrictUserModalContent(null));
  expect(shown()).toEqual(['On hold', 'Update', 'Recharge here', 'Home']);
});

it('hides a dialog while another screen covers its own', () => {
  const Stack = createNativeStackNavigator();
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Drawer">{() => <AlertHelperBox title="Leave?" />}</Stack.Screen>
        <Stack.Screen name="PackageList">{() => <Text>Plans</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  screen.getByText('Leave?');
  act(() => navigation.navigate('PackageList'));
  expect(screen.queryByText('Leave?')).toBeNull();
  act(() => navigation.pop());
  screen.getByText('Leave?');
});

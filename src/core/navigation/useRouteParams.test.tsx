/*
 * Draws a screen in a real navigator and records what `useRouteParams` returns on each render.
 * This shows both which values survive and when the returned object changes.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { flag, id, number, record, text } from '../describe';
import { navigation, navigationRef } from './navigation';
import type { StackParams } from './routeParams';
import { useRouteParams } from './useRouteParams';

const descriptions = { jobTitle: text, page: number, job: id, showHome: flag, item: record({ id }) };
const seen: unknown[] = [];
function Screen() {
  seen.push(useRouteParams(descriptions));
  return null;
}
const Stack = createNativeStackNavigator<StackParams>();

test('removes parameters of the wrong type, and returns the same object until the screen gets new parameters', () => {
  const right = { jobTitle: 'Cook', page: 1, job: '7', showHome: false, item: { id: 7 }, tab: null, others: { a: 1 } };
  const wrong = { jobTitle: { en: 'Cook' }, page: '1', job: {}, showHome: 'true', item: 'x', tab: 'contacted' };
  const numbers = { jobTitle: 5, page: null, job: 7, item: [], showHome: 1 };
  const draw = () => (
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Tips" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>
  );
  const { rerender } = render(draw());
  // The screen is already in front, so these calls give it new parameters instead of opening
  // another one.
  for (const given of [right, wrong, numbers]) act(() => navigation.navigate('Tips', given as never));
  // A `Set` compares objects by identity, so four entries mean one object for each set of
  // parameters. The page '1' is dropped although it could be converted, `job` may be text or a
  // number, and `tab`, which has no description, is kept.
  expect([...new Set(seen)]).toEqual([{}, right, { tab: 'contacted' }, { job: 7 }]);
  const drawn = seen.length;
  rerender(draw());
  expect(seen.slice(drawn - 1).every((params) => params === seen[drawn - 1])).toBe(true);
});

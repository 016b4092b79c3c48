import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { reaction } from 'mobx';
import { Suspense, useEffect } from 'react';
import { _rootStore } from '../stores/rootStore';
import { accountRestriction } from './accountRestriction';
import { registerAppListeners } from './appListeners';
import type { StackParams } from './routeParams';
import { screens } from './screens';

const Stack = createNativeStackNavigator<StackParams>();

const LISTENERS_AFTER = 300;

/** The root of all screens, with the listeners that live as long as it is drawn. */
export function AppNavigator() {
  useEffect(() => {
    let removeListeners: (() => void) | undefined;
    const timer = setTimeout(() => {
      removeListeners = registerAppListeners();
      void accountRestriction.checkAtStart();
    }, LISTENERS_AFTER);
    const stopReaction = reaction(
      () => _rootStore.restrictUserModalContent,
      (content) => {
        if (content) accountRestriction.show(content);
      },
      { fireImmediately: true },
    );
    return () => {
      clearTimeout(timer);
      removeListeners?.();
      stopReaction();
    };
  }, []);

  return (
    <Stack.Navigator
      initialRouteName="SplashScreenV2"
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <Suspense fallback={null}>{children}</Suspense>}
    >
      {screens.map(({ name, component }) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
}

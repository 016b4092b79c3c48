import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { lazy, Suspense, useEffect } from 'react';
import { _rootStore } from '../stores/rootStore';
import { accountRestriction } from './accountRestriction';
import { registerAppListeners } from './appListeners';
import type { StackParams } from './routeParams';
import { screens } from './screens';

const Stack = createNativeStackNavigator<StackParams>();

const LISTENERS_AFTER = 300;

const RestrictedAccess = lazy(() => import('@/screens/restrictedAccess/RestrictedAccess'));
const closeModal = () => accountRestriction.show(null);
const refetchStatus = () => void accountRestriction.refetchStatus();

const RestrictionSheet = observer(function RestrictionSheet() {
  const { modalContent } = accountRestriction;
  return (
    modalContent && (
      <Suspense fallback={null}>
        <RestrictedAccess modalContent={modalContent} closeModal={closeModal} refetchStatus={refetchStatus} />
      </Suspense>
    )
  );
});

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
    <>
      <RestrictionSheet />
      <Stack.Navigator
        initialRouteName="SplashScreenV2"
        screenOptions={{ headerShown: false }}
        screenLayout={({ children }) => <Suspense fallback={null}>{children}</Suspense>}
      >
        {screens.map(({ name, component }) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    </>
  );
}

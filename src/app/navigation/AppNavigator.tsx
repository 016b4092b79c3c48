import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { navigation } from '@/core/navigation/navigation';
import type { StackParams } from '@/core/navigation/routeParams';
import { _rootStore } from '@/core/stores/rootStore';
import { onBackKey } from '@/platform/backKey';
import { accountRestriction } from '@/stores/restrictedAccess/accountRestriction';
import { ErrorBoundary } from '@/ui/widgets/ErrorBoundary';
import { registerAppListeners } from './appListeners';
import { lazyScreen } from './lazyScreen';
import { withScreenBoundary } from './ScreenFailure';
import { screens } from './screens';

const Stack = createNativeStackNavigator<StackParams>();

const LISTENERS_AFTER = 300;

const RestrictedAccess = lazyScreen(() => import('@/screens/restrictedAccess/RestrictedAccess'));
const closeModal = () => accountRestriction.show(null);
const refetchStatus = () => void accountRestriction.refetchStatus();

const RestrictionSheet = observer(function RestrictionSheet() {
  const { modalContent } = accountRestriction;
  return (
    modalContent && (
      <RestrictedAccess modalContent={modalContent} closeModal={closeModal} refetchStatus={refetchStatus} />
    )
  );
});

/** What the navigation library does on the phone, for screens that don't deal with the key: it knows no stand-in for it. */
function goBack(): boolean {
  if (!navigation.canGoBack()) return false;
  navigation.pop();
  return true;
}

/** The root of all screens, with the listeners that live as long as it is drawn. */
export function AppNavigator() {
  useEffect(() => onBackKey(goBack), []);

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
      <ErrorBoundary drawFailure={() => null}>
        <RestrictionSheet />
      </ErrorBoundary>
      <Stack.Navigator
        initialRouteName="SplashScreenV2"
        screenOptions={{ headerShown: false }}
        screenLayout={withScreenBoundary}
      >
        {screens.map(({ name, component }) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    </>
  );
}

import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { navigation } from '@/core/navigation/navigation';
import type { StackParams } from '@/core/navigation/routeParams';
import { getToken } from '@/core/session/sessionFacts';
import { sessionRestored } from '@/core/session/sessionRestore';
import { _rootStore } from '@/core/stores/rootStore';
import { onBackKey } from '@/platform/backKey';
import { presentation } from '@/platform/coveredScreen';
import { checkAccountStatus } from '@/stores/restrictedAccess/checkAccountStatus';
import { lazyComponent } from '@/ui/lazyComponent';
import { ErrorBoundary } from '@/ui/widgets/ErrorBoundary';
import { OverAll } from '@/ui/widgets/Window';
import { registerAppListeners } from './appListeners';
import { ChatWindow } from './ChatWindow';
import { NoConnection, withTexts } from './lazyScreen';
import { AppWindows } from './AppWindows';
import { withScreenBoundary } from './withScreenBoundary';
import { screens } from './screens';

const Stack = createNativeStackNavigator<StackParams>();

/** Delay (ms) after the first drawing before links and other events of the phone are handled. */
const LISTENERS_DELAY = 300;

const RestrictedAccess = lazyComponent(
  withTexts(() => import('@/screens/restrictedAccess/RestrictedAccess')),
  { Failed: NoConnection },
);
const closeModal = () => _rootStore.setRestrictUserModalContent(null);
const refetchStatus = () => void checkAccountStatus();

const RestrictionSheet = observer(function RestrictionSheet() {
  const modalContent = _rootStore.restrictUserModalContent;
  return (
    modalContent && (
      <OverAll value={true}>
        <RestrictedAccess modalContent={modalContent} closeModal={closeModal} refetchStatus={refetchStatus} />
      </OverAll>
    )
  );
});

/** Checks whether the account of a signed-in employer is restricted. */
async function checkAtStart(): Promise<void> {
  await sessionRestored;
  if (getToken()) await checkAccountStatus();
}

/**
 * Handles the back key for screens that don't do it themselves. On a phone the navigation library would do the same,
 * but it doesn't know the keys that a browser has instead.
 */
function goBack(): boolean {
  if (!navigation.canGoBack()) return false;
  navigation.pop();
  return true;
}

/** The stack of all screens, and the windows that can lie over each of them. */
export function AppNavigator() {
  useEffect(() => onBackKey(goBack), []);

  useEffect(() => {
    let removeListeners: (() => void) | undefined;
    const timer = setTimeout(() => {
      removeListeners = registerAppListeners();
      void checkAtStart();
    }, LISTENERS_DELAY);
    return () => {
      clearTimeout(timer);
      removeListeners?.();
    };
  }, []);

  return (
    <>
      <ErrorBoundary drawFailure={() => null}>
        <RestrictionSheet />
        <AppWindows />
        <ChatWindow />
      </ErrorBoundary>
      <Stack.Navigator
        initialRouteName="SplashScreenV2"
        screenOptions={{ headerShown: false, presentation }}
        screenLayout={withScreenBoundary}
      >
        {screens.map(({ name, component, getId }) => (
          <Stack.Screen key={name} name={name} component={component} getId={getId} />
        ))}
      </Stack.Navigator>
    </>
  );
}

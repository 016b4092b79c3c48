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

const LISTENERS_AFTER = 300;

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

/** The one check of a start, for an employer who is signed in. */
async function checkAtStart(): Promise<void> {
  await sessionRestored;
  if (getToken()) await checkAccountStatus();
}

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
      void checkAtStart();
    }, LISTENERS_AFTER);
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

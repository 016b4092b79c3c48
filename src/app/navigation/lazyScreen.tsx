import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackRoute, TabName } from '@/core/navigation/routeParams';
import { AppStrings } from '@/core/strings/AppStrings';
import { beginWork } from '@/platform/idle';
import { reloadIfOutdated } from '@/platform/reloadIfOutdated';
import { lazyComponent, type Load } from '@/ui/lazyComponent';
import { Colors } from '@/ui/theme/Colors';
import { Progress } from '@/ui/widgets/Progress';
import { ScreenFailure } from './ScreenFailure';
import { ScreenHeader } from './ScreenHeader';

/** Code that is at hand already is there sooner, and a spinner would only flash. */
const SPINNER_AFTER = 150;

function Loading() {
  const [isLate, setIsLate] = useState(false);
  useEffect(beginWork, []);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), SPINNER_AFTER);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.screen}>
      <ScreenHeader />
      {isLate && <Progress />}
    </View>
  );
}

export const NoConnection = ({ onRetry }: { onRetry: () => void }) => (
  <ScreenFailure words={AppStrings.no_internet} onRetry={onRetry} />
);

const Failed = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.screen}>
    <ScreenHeader />
    <NoConnection onRetry={onRetry} />
  </View>
);

/** Where nobody loses anything when the page begins anew. */
const harmless: string[] = [
  RouteNames.SplashScreenV2,
  RouteNames.PreloginPage,
  RouteNames.LoginV2,
  RouteNames.HomeNew,
  'Jobs' satisfies TabName,
];

/** Code with the texts of the chosen language. `name` is that of the screen or the tab for which it comes. */
export function withTexts<Props>(load: Load<Props>, name?: string): Load<Props> {
  let hasFailed = false;
  return async () => {
    let isHere = false;
    try {
      const [module, areTextsHere] = await Promise.all([load(), AppStrings.loadTexts()]);
      isHere = areTextsHere;
      return isHere ? module : null;
    } finally {
      const mayBeginAnew =
        hasFailed || navigation.openScreens().every((open) => open === name || harmless.includes(open));
      if (!isHere && mayBeginAnew) await reloadIfOutdated({ isAsked: hasFailed });
      hasFailed = !isHere;
    }
  };
}

/** A screen whose code comes when it first opens. Until then its header stands there, with the way back. */
export const lazyScreen = <Props extends object>(name: StackRoute | TabName, load: Load<Props>) =>
  lazyComponent(withTexts(load, name), { Loading, Failed });

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });

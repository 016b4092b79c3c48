import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { flagsSettled } from '@/core/flags/FlagSmithSetup';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackRoute, TabName } from '@/core/navigation/routeParams';
import { AppStrings } from '@/core/strings/AppStrings';
import { beginWork } from '@/platform/idle';
import { reloadIfOutdated } from '@/platform/reloadIfOutdated';
import { entrances } from '@/stores/links/openAbove';
import { lazyComponent, type Load } from '@/ui/lazyComponent';
import { Colors } from '@/ui/theme/Colors';
import { Progress } from '@/ui/widgets/Progress';
import { ScreenFailure } from './ScreenFailure';
import { ScreenHeader } from './ScreenHeader';

/** Delay (ms) before the spinner appears. It would only flash if the code has been downloaded in advance. */
const SPINNER_DELAY = 150;

function Loading() {
  const [isLate, setIsLate] = useState(false);
  useEffect(beginWork, []);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), SPINNER_DELAY);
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

/** The screens on which a reload of the page loses nothing. */
const reloadable: string[] = [
  RouteNames.SplashScreenV2,
  RouteNames.PreloginPage,
  RouteNames.LoginV2,
  RouteNames.HomeNew,
  'Jobs' satisfies TabName,
];

/**
 * Loads the texts of the chosen language together with the code of a component. If that fails, a newer version of the
 * app may have replaced the files, and the page reloads to get it. The first failure causes a reload only if no open
 * screen would lose anything. `name`: the screen or tab that the code is for.
 */
export function withTexts<Props>(load: Load<Props>, name?: string): Load<Props> {
  let hasFailed = false;
  return async () => {
    let isLoaded = false;
    try {
      const [module, hasTexts] = await Promise.all([load(), AppStrings.loadTexts()]);
      isLoaded = hasTexts;
      return isLoaded ? module : null;
    } finally {
      const mayReload =
        hasFailed || navigation.openScreens().every((open) => open === name || reloadable.includes(open));
      if (!isLoaded && mayReload) await reloadIfOutdated({ isAsked: hasFailed });
      hasFailed = !isLoaded;
    }
  };
}

/**
 * Screens that open without waiting for the feature flags, so they may read them only by `isFeatureEnabled`: the home, the
 * screens before it, and those after a first job post, whose new account has just changed the flags.
 */
const openAtOnce: string[] = [
  ...entrances,
  RouteNames.HomeNew,
  'Jobs' satisfies TabName,
  RouteNames.AdditionalInfo,
  RouteNames.JobPostInfo,
];

/**
 * A screen whose code is loaded when it first opens. It also waits for the feature flags, so that it can read them while
 * it is drawn. Meanwhile its header is shown, so that Back works.
 */
export function lazyScreen<Props extends object>(name: StackRoute | TabName, load: Load<Props>) {
  const loadWithFlags: Load<Props> = async () => {
    const module = await load();
    if (!openAtOnce.includes(name)) await flagsSettled();
    return module;
  };
  return lazyComponent(withTexts(loadWithFlags, name), { Loading, Failed });
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });

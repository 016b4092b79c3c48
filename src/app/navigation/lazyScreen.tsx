import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { takeNewestCode } from '@/platform/newestCode';
import { lazyComponent } from '@/ui/lazyComponent';
import { Colors } from '@/ui/theme/Colors';
import { Progress } from '@/ui/widgets/Progress';
import { ScreenFailure } from './ScreenFailure';
import { ScreenHeader } from './ScreenHeader';

/** Code that is at hand already is there sooner, and a spinner would only flash. */
const SPINNER_AFTER = 150;

function Loading() {
  const [isLate, setIsLate] = useState(false);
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

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

/** Code with the texts of the chosen language. */
export function withTexts<Props>(load: Load<Props>): Load<Props> {
  let hasFailed = false;
  return async () => {
    try {
      const [module, areTextsHere] = await Promise.all([load(), AppStrings.loadTexts()]);
      if (!areTextsHere) throw new Error('The texts of the language could not be loaded.');
      return module;
    } catch (error) {
      if (hasFailed) await takeNewestCode();
      hasFailed = true;
      throw error;
    }
  };
}

/** A screen whose code comes when it first opens. Until then its header stands there, with the way back. */
export const lazyScreen = <Props extends object>(load: Load<Props>) =>
  lazyComponent(withTexts(load), { Loading, Failed });

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });

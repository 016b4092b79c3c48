import { type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { LoginModel } from '@/core/session/LoginModel';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ErrorBoundary } from '@/ui/widgets/ErrorBoundary';
import { Touchable } from '@/ui/widgets/Touchable';

interface FailureProps {
  words: string;
  onRetry: () => void;
  children?: ReactNode;
}

/** Stands in for a page that can't be shown. */
export const Failure = ({ words, onRetry, children }: FailureProps) => (
  <View style={styles.page}>
    <AppTextView accessibilityLiveRegion="polite" style={styles.words}>
      {words}
    </AppTextView>
    <WayOn text="Retry" onPress={onRetry} />
    {children}
  </View>
);

const WayOn = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable style={styles.way} onPress={onPress}>
    <AppTextView style={styles.link}>{text}</AppTextView>
  </Touchable>
);

/** For when a second try fails, too. */
const WayOut = () =>
  LoginModel.data.userId ? (
    <WayOn text={AppStrings.back_to_dashboard} onPress={() => void navigation.navigateAndReset(RouteNames.HomeNew)} />
  ) : (
    <WayOn text="Login" onPress={() => void navigation.navigateAndReset(RouteNames.Login)} />
  );

export const ScreenFailure = (props: FailureProps) => (
  <Failure {...props}>
    <WayOut />
  </Failure>
);

/** The layout of every screen: one that fails while it is drawn says so and leaves the others alone. */
export const withScreenBoundary = ({ children }: { children: ReactNode }): ReactElement => (
  <ErrorBoundary drawFailure={(retry) => <ScreenFailure words={AppStrings.something_went_wrong} onRetry={retry} />}>
    {children}
  </ErrorBoundary>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 30, backgroundColor: Colors.white },
  words: { fontSize: 16, textAlign: 'center', marginBottom: 16 },
  way: { alignItems: 'center', justifyContent: 'center', height: 44, paddingHorizontal: 16 },
  link: { fontSize: 18, textDecorationLine: 'underline', color: Colors.primary },
});

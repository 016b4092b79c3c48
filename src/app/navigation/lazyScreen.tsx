import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

type State = 'loading' | 'loaded' | 'failed';

/** A screen whose code comes when it first opens. Without a connection it says so and can be asked for again. */
export function lazyScreen<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
): ComponentType<Props> {
  let Screen: ComponentType<Props> | undefined;

  return function LazyScreen(props: Props) {
    const [state, setState] = useState<State>('loading');

    useEffect(() => {
      if (state !== 'loading') return;
      let isGone = false;
      const end = (next: State) => {
        if (!isGone) setState(next);
      };
      load().then(
        (module) => {
          Screen = module.default;
          end('loaded');
        },
        () => end('failed'),
      );
      return () => {
        isGone = true;
      };
    }, [state]);

    if (Screen) return <Screen {...props} />;
    if (state !== 'failed') return null;
    return (
      <View style={styles.failed}>
        <AppTextView style={styles.words}>{AppStrings.no_internet}</AppTextView>
        <Touchable onPress={() => setState('loading')}>
          <AppTextView style={styles.retry}>Retry</AppTextView>
        </Touchable>
      </View>
    );
  };
}

const styles = StyleSheet.create({
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 30, backgroundColor: Colors.white },
  words: { fontSize: 16, textAlign: 'center', marginBottom: 16 },
  retry: { fontSize: 18, textDecorationLine: 'underline', color: Colors.primary },
});

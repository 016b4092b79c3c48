import { type ComponentType, useEffect, useState } from 'react';
import { AppStrings } from '@/core/strings/AppStrings';
import { ScreenFailure } from './ScreenFailure';

type State = 'loading' | 'loaded' | 'failed';

/** A screen whose code comes when it first opens, with the texts of the chosen language. Without a connection it says so and can be asked for again. */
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
      Promise.all([load(), AppStrings.loadTexts()]).then(
        ([module, areTextsHere]) => {
          if (areTextsHere) Screen = module.default;
          end(areTextsHere ? 'loaded' : 'failed');
        },
        () => end('failed'),
      );
      return () => {
        isGone = true;
      };
    }, [state]);

    if (Screen) return <Screen {...props} />;
    if (state !== 'failed') return null;
    return <ScreenFailure words={AppStrings.no_internet} onRetry={() => setState('loading')} />;
  };
}

import { type ComponentType, useEffect, useState } from 'react';
import { captureCrash } from '@/platform/crashReports';

type State = 'loading' | 'loaded' | 'failed';

interface Stands {
  /** Is drawn until the code has come. */
  Loading?: ComponentType;
  /** Is drawn when it can't be loaded. */
  Failed: ComponentType<{ onRetry: () => void }>;
}

/** What comes without a component hasn't all that it needs. */
export type Load<Props> = () => Promise<{ default: ComponentType<Props> } | null>;

/** Code that doesn't arrive is the line's matter; code that fails when it begins is ours. */
const isOurs = ({ name }: Error) => name !== 'AsyncRequireError';

/** A component whose code comes when it is first drawn. */
export function lazyComponent<Props extends object>(
  load: Load<Props>,
  { Loading, Failed }: Stands,
): ComponentType<Props> {
  let Loaded: ComponentType<Props> | undefined;

  return function LazyComponent(props: Props) {
    const [state, setState] = useState<State>('loading');

    useEffect(() => {
      if (state !== 'loading') return;
      let isGone = false;
      const end = (next: State) => {
        if (!isGone) setState(next);
      };
      load().then(
        (module) => {
          Loaded = module?.default;
          end(Loaded ? 'loaded' : 'failed');
        },
        (error: Error) => {
          if (isOurs(error)) void captureCrash(error);
          end('failed');
        },
      );
      return () => {
        isGone = true;
      };
    }, [state]);

    if (Loaded) return <Loaded {...props} />;
    if (state === 'failed') return <Failed onRetry={() => setState('loading')} />;
    return Loading ? <Loading /> : null;
  };
}

import { type ComponentType, useEffect, useState } from 'react';

type State = 'loading' | 'loaded' | 'failed';

interface Stands {
  /** Is drawn until the code has come. */
  Loading?: ComponentType;
  /** Is drawn when it can't be loaded. */
  Failed: ComponentType<{ onRetry: () => void }>;
}

/** A component whose code comes when it is first drawn. */
export function lazyComponent<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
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
          Loaded = module.default;
          end('loaded');
        },
        () => end('failed'),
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

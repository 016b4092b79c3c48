import { type ComponentType, useEffect, useState } from 'react';
import { captureCrash } from '@/platform/crashReports';

type State = 'loading' | 'loaded' | 'failed';

interface Placeholders {
  /** Shown while the code is loading. */
  Loading?: ComponentType;
  /** Shown if the code can't be loaded. */
  Failed: ComponentType<{ onRetry: () => void }>;
}

/** Loads a module. Yields null if something else that the component needs, such as its texts, can't be loaded. */
export type Load<Props> = () => Promise<{ default: ComponentType<Props> } | null>;

/** Whether the loaded code has thrown an error. A failed download isn't worth a crash report. */
const isCrash = ({ name }: Error) => name !== 'AsyncRequireError';

/** Creates a component whose code is loaded when it is first rendered. */
export function lazyComponent<Props extends object>(
  load: Load<Props>,
  { Loading, Failed }: Placeholders,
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
          if (isCrash(error)) void captureCrash(error);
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

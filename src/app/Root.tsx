import { useEffect } from 'react';
import { en } from '@/core/strings/en';
import { beginWork } from '@/platform/idle';
import { splash } from '@/platform/splash';
import { lazyComponent } from '@/ui/lazyComponent';
import { Failure } from './navigation/Failure';

const NoConnection = ({ onRetry }: { onRetry: () => void }) => <Failure words={en.no_internet} onRetry={onRetry} />;

/** The page shows its splash. */
function Loading() {
  useEffect(() => {
    splash.show();
    return beginWork();
  }, []);
  return null;
}

/** A page's first script holds what can say that the app isn't coming; the app itself comes beside it. */
export const Root = lazyComponent(() => import('./AppEntry'), { Loading, Failed: NoConnection });

import { useEffect } from 'react';
import { en } from '@/core/strings/en';
import { beginWork } from '@/platform/idle';
import { splash } from '@/platform/splash';
import { lazyComponent } from '@/ui/lazyComponent';
import { Failure } from './navigation/Failure';

const NoConnection = ({ onRetry }: { onRetry: () => void }) => <Failure words={en.no_internet} onRetry={onRetry} />;

/** Keeps the page's splash picture on the screen. */
function Loading() {
  useEffect(() => {
    splash.show();
    return beginWork();
  }, []);
  return null;
}

/**
 * The root component in a browser. The page's first script contains only this and the failure message, so that it can
 * show the message if the app itself can't be loaded.
 */
export const Root = lazyComponent(() => import('./AppEntry'), { Loading, Failed: NoConnection });

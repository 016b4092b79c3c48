import { en } from '@/core/strings/en';
import { lazyComponent } from '@/ui/lazyComponent';
import { Failure } from './navigation/Failure';
import { SplashPicture } from './splash/SplashPicture';

const NoConnection = ({ onRetry }: { onRetry: () => void }) => <Failure words={en.no_internet} onRetry={onRetry} />;

/** A page's first script draws the splash and holds nothing else: the app comes once that is seen. */
export const Root = lazyComponent(() => import('./AppEntry'), { Loading: SplashPicture, Failed: NoConnection });

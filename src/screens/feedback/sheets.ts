import { lazyComponent } from '@/ui/lazyComponent';

/** The sheets are loaded after the page below them. If that fails, nothing is shown. */
const hideFailure = { Failed: () => null };

export const NPSV2 = lazyComponent(() => import('./NPSV2'), hideFailure);
export const DBNPSV2 = lazyComponent(() => import('./DBNPSV2'), hideFailure);

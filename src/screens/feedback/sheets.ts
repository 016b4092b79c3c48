import { lazyComponent } from '@/ui/lazyComponent';

/** Their code comes after the page that they lie over. Without it there is nothing to answer. */
const unasked = { Failed: () => null };

export const NPSV2 = lazyComponent(() => import('./NPSV2'), unasked);
export const DBNPSV2 = lazyComponent(() => import('./DBNPSV2'), unasked);

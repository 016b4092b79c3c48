import { lazyComponent } from '@/ui/lazyComponent';

/** The code of the feedback sheets is loaded when it is first needed. If that fails, no feedback is asked for. */
const hideFailure = { Failed: () => null };

export const NPSV2 = lazyComponent(() => import('./NPSV2'), hideFailure);
export const DBNPSV2 = lazyComponent(() => import('./DBNPSV2'), hideFailure);

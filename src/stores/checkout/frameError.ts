import { _rootStore } from '@/core/stores/rootStore';
import { errorTypes } from '@/ui/widgets/errorTypes';

/** The error that covers a page in the frame of the root store. A page clears it as it opens: the last one may have left one. */
export function showFrameError(code: number, canRetry = code === errorTypes.NO_INTERNET_CONNECTION): void {
  _rootStore.showErrorValue = code;
  _rootStore.showTryAgain = canRetry;
}

export const clearFrameError = (): void => showFrameError(0);

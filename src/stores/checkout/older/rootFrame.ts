import { _rootStore } from '@/core/stores/rootStore';

/** The errors of this checkout are shown in the frame of the root store. */
export const rootFrame = {
  showError(code: number | null, _showHeader = false, showTryAgain = true): void {
    _rootStore.showErrorValue = code;
    _rootStore.showTryAgain = showTryAgain;
  },
};

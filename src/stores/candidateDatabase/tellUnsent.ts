import type { Failure } from '@/core/ApiResult';
import { showToast } from '@/core/showToast';
import { toastUnsent } from '@/ui/failures';

/** Tells that something which was sent has failed. `refused` are the words when nothing has happened. */
export function tellUnsent(failure: Failure, refused: string, notKnown?: string): void {
  if (failure.outcome === 'refused') showToast(refused);
  else toastUnsent(failure, notKnown);
}

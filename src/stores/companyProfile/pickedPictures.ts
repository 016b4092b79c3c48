import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import type { PickedImage } from '@/platform/interfaces';

/** Frees the memory of a picture that is no longer shown or sent. A browser doesn't do so by itself. */
export function letGo(image: PickedImage | undefined): void {
  if (image) URL.revokeObjectURL(image.uri);
}

/** Whether the file can be shown as a picture. If not, the employer is told: candidates would see an empty tile. */
export async function isPicture(image: PickedImage): Promise<boolean> {
  const isDrawable = await image.isDrawable();
  if (!isDrawable) {
    letGo(image);
    showToast(AppStrings.not_a_picture);
  }
  return isDrawable;
}

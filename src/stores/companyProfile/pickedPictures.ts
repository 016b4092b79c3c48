import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import type { PickedImage } from '@/platform/interfaces';

/** For a picture that is neither shown nor sent any more: a browser keeps it until its address is given back. */
export function letGo(image: PickedImage | undefined): void {
  if (image) URL.revokeObjectURL(image.uri);
}

/** Refuses what only has a picture's name: candidates would see an empty tile. */
export async function isPicture(image: PickedImage): Promise<boolean> {
  const isDrawable = await image.isDrawable();
  if (!isDrawable) {
    letGo(image);
    showToast(AppStrings.not_a_picture);
  }
  return isDrawable;
}

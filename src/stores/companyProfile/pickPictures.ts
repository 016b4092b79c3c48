import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { isDrawable, type PickedImage, pickImages } from '@/platform/imagePicker';

/** Lets the employer pick pictures. What only has a picture's name is refused: candidates would see an empty tile. */
export async function pickPictures(options?: { several: boolean }): Promise<PickedImage[]> {
  const images = await pickImages(options);
  const areDrawable = await Promise.all(images.map(isDrawable));
  if (areDrawable.includes(false)) showToast(AppStrings.not_a_picture);
  return images.filter((_, index) => areDrawable[index]);
}

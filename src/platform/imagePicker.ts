import { Image } from 'react-native';
import type { PickedImage } from './interfaces';

function pickedImage(file: File): PickedImage {
  const uri = URL.createObjectURL(file);
  return {
    path: file.name,
    uri,
    file,
    isDrawable: () =>
      new Promise((resolve) =>
        Image.getSize(
          uri,
          () => resolve(true),
          () => resolve(false),
        ),
      ),
  };
}

/** Lets the person choose pictures from the device. Yields none after a cancel, or if the picker can't open. */
export const pickImages = ({ several = false } = {}): Promise<PickedImage[]> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    Object.assign(input, { type: 'file', accept: 'image/*', multiple: several, hidden: true });
    input.onchange = input.oncancel = () => {
      input.remove();
      resolve([...(input.files ?? [])].map(pickedImage));
    };
    document.body.append(input);
    input.click();
  });

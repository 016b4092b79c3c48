import { launchImageLibraryAsync } from 'expo-image-picker';
import { Image } from 'react-native';

export interface PickedImage {
  /** The file's name, perhaps with the folders before it. */
  path: string;
  /** Its bytes as Base64 text. */
  data: string;
}

/** Lets the person choose from the pictures on the device. None when there was no choice, or no picker. */
export async function pickImages({ several = false } = {}): Promise<PickedImage[]> {
  try {
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: ['images'],
      base64: true,
      allowsMultipleSelection: several,
    });
    // In a browser the address names no file.
    return (assets ?? []).map(({ fileName, uri, base64 }) => ({ path: fileName || uri, data: base64 ?? '' }));
  } catch {
    return [];
  }
}

/** With which the image can be shown before it is anywhere else. */
export const addressOf = ({ data }: PickedImage): string => `data:image/jpeg;base64,${data}`;

/** Whether the device can show the file: its name and its type don't tell. */
export const isDrawable = (image: PickedImage): Promise<boolean> =>
  new Promise((resolve) =>
    Image.getSize(
      addressOf(image),
      () => resolve(true),
      () => resolve(false),
    ),
  );

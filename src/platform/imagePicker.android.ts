import { launchImageLibraryAsync } from 'expo-image-picker';
import type { PickedImage } from './interfaces';

/** Stands for the chosen pictures if the library can't read one of them, and so yields none. */
const unreadable = { assets: [{ uri: '', fileName: '', width: 0, height: 0 }] };

export async function pickImages({ several = false } = {}): Promise<PickedImage[]> {
  const options = { mediaTypes: ['images' as const], allowsMultipleSelection: several };
  const { assets } = await launchImageLibraryAsync(options).catch(() => unreadable);
  return (assets ?? []).map(({ fileName, uri, width, height }) => ({
    path: fileName || uri,
    uri,
    file: { uri },
    isDrawable: async () => width > 0 && height > 0,
  }));
}

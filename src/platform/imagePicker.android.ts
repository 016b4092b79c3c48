import { launchImageLibraryAsync } from 'expo-image-picker';
import type { PickedImage } from './interfaces';

export async function pickImages({ several = false } = {}): Promise<PickedImage[]> {
  try {
    const { assets } = await launchImageLibraryAsync({ mediaTypes: ['images'], allowsMultipleSelection: several });
    return (assets ?? []).map(({ fileName, uri, width, height }) => ({
      path: fileName || uri,
      uri,
      file: { uri },
      isDrawable: async () => width > 0 && height > 0,
    }));
  } catch {
    return [];
  }
}

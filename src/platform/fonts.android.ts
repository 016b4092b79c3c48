import { loadAsync } from 'expo-font';
import type { FontFile } from './interfaces';

/** One that the Android project has brought along is there already. */
export const loadFont = (family: string, file: FontFile): Promise<void> => loadAsync({ [family]: file });

import { loadAsync } from 'expo-font';
import type { FontFile } from './interfaces';

/** Loads a font under its family's name, unless the Android project already contains it. */
export const loadFont = (family: string, file: FontFile): Promise<void> => loadAsync({ [family]: file });

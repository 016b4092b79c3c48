/** Font family of all texts. It has only the regular weight: set `fontWeight` for others. */
export const appFont = 'muli_regular';

/** The root component loads this file before the first text is rendered. */
export const appFontFile = require('@expo-google-fonts/muli/Muli_400Regular.ttf');

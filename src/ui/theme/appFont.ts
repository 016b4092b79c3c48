/** The one family of the app's texts. It holds the regular cut: other weights are asked for with `fontWeight`. */
export const appFont = 'muli_regular';

/** The root component loads it before the first text is drawn. */
export const appFontFile = require('@expo-google-fonts/muli/Muli_400Regular.ttf');

import { StyleSheet } from 'react-native';
import { Colors } from './Colors';
import { Helpers } from './Helpers';

const size = { h1: 38, h2: 34, h3: 30, input: 18, regular: 17, medium: 14, small: 12 };

const Fonts = {
  size,
  style: StyleSheet.create({
    h1: { fontSize: size.h1 },
    h2: { fontSize: size.h2 },
    h3: { fontSize: size.h3 },
    normal: { fontSize: size.regular },
  }),
};

const ApplicationStyles = StyleSheet.create({ screenContainer: { flex: 1 } });

/** All tables of the theme under one name. Nothing reads it: screens import the tables they need. */
export const Theme = { ApplicationStyles, Colors, Fonts, Helpers, Images: {}, Metrics: {} };

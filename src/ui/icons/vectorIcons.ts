import { iconSet } from './iconSet';

/**
 * The published icon fonts, each with the glyphs that the app uses: their full tables would weigh on
 * every start. Another glyph's name and code point stand in
 * node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/.
 */

export const MaterialCommunityIcons = iconSet(
  {
    alert: 0xf0026,
    'alert-box': 0xf0027,
    'arrow-left': 0xf004d,
    'bell-outline': 0xf009c,
    briefcase: 0xf00d6,
    'briefcase-outline': 0xf0814,
    calendar: 0xf00ed,
    check: 0xf012c,
    'check-circle-outline': 0xf05e1,
    'chevron-down': 0xf0140,
    'chevron-left': 0xf0141,
    'chevron-right': 0xf0142,
    close: 0xf0156,
    database: 0xf01bc,
    'database-remove': 0xf0d00,
    'dots-vertical': 0xf01d9,
    eye: 0xf0208,
    'eye-off': 0xf0209,
    'face-agent': 0xf0d70,
    'help-circle-outline': 0xf0625,
    logout: 0xf0343,
    'menu-right': 0xf035f,
    phone: 0xf03f2,
    'phone-off': 0xf0def,
    plus: 0xf0415,
    rocket: 0xf0463,
    star: 0xf04ce,
    'star-outline': 0xf04d2,
    wallet: 0xf0584,
    'wallet-outline': 0xf0bdd,
    'wifi-alert': 0xf16b5,
  },
  'material-community',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf'),
);

export const Ionicons = iconSet(
  { 'arrow-back': 0xf127, close: 0xf24a, 'pie-chart': 0xf4b7 },
  'ionicons',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
);

export const Feather = iconSet(
  { 'arrow-right': 0xf112, eye: 0xf163, 'eye-off': 0xf164, menu: 0xf19c, 'phone-call': 0xf1b7, search: 0xf1d0 },
  'feather',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Feather.ttf'),
);

/** The solid style. */
export const FontAwesome5 = iconSet(
  {
    'check-circle': 0xf058,
    'chevron-left': 0xf053,
    database: 0xf1c0,
    eye: 0xf06e,
    'eye-slash': 0xf070,
    'times-circle': 0xf057,
    wifi: 0xf1eb,
  },
  'FontAwesome5Free-Solid',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome5_Solid.ttf'),
);

export const FontAwesome = iconSet(
  { language: 0xf1ab, support: 0xf1cd },
  'FontAwesome',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome.ttf'),
);

export const SimpleLineIcons = iconSet(
  { 'pie-chart': 0xe05e, support: 0xe056 },
  'simple-line-icons',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/SimpleLineIcons.ttf'),
);

export const AntDesign = iconSet(
  { sharealt: 0xf509, wallet: 0xf295 },
  'anticon',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/AntDesign.ttf'),
);

declare global {
  var putBackNodeGlobals: () => void;
}

putBackNodeGlobals();

// No font arrives: it would redraw the icons, perhaps after their test has ended.
jest.mock('@/platform/fonts', () => ({ __esModule: true, loadFont: () => new Promise(() => {}) }));
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
// What is drawn here is in no page.
jest.mock('@/platform/focus', () => jest.requireActual('@/platform/focus.android'));
// The stand-in of the phone tells of version 1000, for which libraries ask React Native for what it no longer has.
const { Platform, ReactNativeVersion } = require('react-native');
Object.assign(Platform.constants.reactNativeVersion, ReactNativeVersion);
require('react-native-reanimated').setUpTests();
require('react-native-gesture-handler/jestSetup');

export {};

declare global {
  var putBackNodeGlobals: () => void;
}

putBackNodeGlobals();

// Fonts never finish loading, since that would redraw the icons, perhaps after their test has ended.
jest.mock('@/platform/fonts', () => ({ __esModule: true, loadFont: () => new Promise(() => {}) }));
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
// The module for browsers needs a page, which these tests don't have.
jest.mock('@/platform/focus', () => jest.requireActual('@/platform/focus.android'));
// The preset gives React Native the version 1000, for which libraries would call functions that don't exist yet.
const { Platform, ReactNativeVersion } = require('react-native');
Object.assign(Platform.constants.reactNativeVersion, ReactNativeVersion);
require('react-native-reanimated').setUpTests();
require('react-native-gesture-handler/jestSetup');

export {};

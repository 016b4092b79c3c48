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
require('react-native-reanimated').setUpTests();
require('react-native-gesture-handler/jestSetup');

export {};

const { readdirSync, readFileSync } = require('node:fs');
const { transform, haste, moduleFileExtensions, setupFiles } = require('jest-expo/android/jest-preset');
const preset = require('jest-expo/jest-preset');

// The app's users and the dates of its services are in India.
process.env.TZ = 'Asia/Kolkata';

/** Time (ms) after which a test stops waiting for something and fails. It is long enough for a busy machine. */
const patience = 10_000;

const roots = ['src', 'marketplace', 'jest', 'scripts', 'plugins', 'phone'];

const read = (file) => readFileSync(`${__dirname}/${file}`, 'utf8');

/**
 * The test files that need React Native, because they render components, test code for phones, or name a part of it.
 * All others test only logic, and start several times as fast without it.
 */
const withReactNative = roots
  .flatMap((root) => readdirSync(`${__dirname}/${root}`, { recursive: true }).map((file) => `${root}/${file}`))
  .filter((file) => /\.test\.tsx?$/.test(file))
  .filter((file) => /\.tsx$|\.android\./.test(file) || /react-native|expo-/.test(read(file)))
  // Each entry is a regular expression. It leaves out the project's folder, whose name may contain brackets.
  .map((file) => `/${file}$`);

/** By default Jest would choose these libraries' builds for React Native: ES modules, which it can't load. */
const withMobx = { ...preset.moduleNameMapper, '^(mobx|mobx-react-lite)$': '<rootDir>/node_modules/$1/dist/index.js' };

const shared = {
  ...preset,
  roots: roots.map((root) => `<rootDir>/${root}`),
  globalSetup: '<rootDir>/jest/globalSetup.ts',
  globals: { __DEV__: true, patience },
  setupFiles: ['<rootDir>/jest/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/jest/endTimers.ts'],
  moduleNameMapper: {
    ...withMobx,
    // The library's version for browsers, which uses the `localStorage` from jest/setup.ts.
    '^@react-native-async-storage/async-storage$':
      '<rootDir>/node_modules/@react-native-async-storage/async-storage/lib/commonjs/AsyncStorage.js',
  },
};

module.exports = {
  testTimeout: 3 * patience,
  // A worker with more memory takes longer to end than Jest waits, which Jest then reports like a fault.
  workerIdleMemoryLimit: '300MB',
  reporters: ['default', '<rootDir>/jest/countTests.js'],
  projects: [
    {
      ...shared,
      testRegex: '\\.test\\.ts$',
      testPathIgnorePatterns: ['/node_modules/', ...withReactNative],
      moduleNameMapper: {
        '^react-native$': '<rootDir>/jest/withoutReactNative.js',
        // The part of the library that doesn't need React Native.
        '^@react-navigation/native$': '@react-navigation/core',
        ...shared.moduleNameMapper,
      },
    },
    {
      ...shared,
      testRegex: withReactNative,
      // The preset's files replace `fetch` and other globals of Node. The files around them save and restore these.
      setupFiles: [
        '<rootDir>/jest/keepGlobals.ts',
        ...preset.setupFiles,
        '<rootDir>/jest/setupReactNative.ts',
        ...shared.setupFiles,
      ],
      setupFilesAfterEnv: [...shared.setupFilesAfterEnv, '<rootDir>/jest/drawnTests.ts'],
    },
    // Walks through the app as it runs on a phone: NAME.android.ts is loaded in place of NAME.ts.
    {
      ...shared,
      transform,
      haste,
      moduleFileExtensions,
      testRegex: '\\.walk\\.tsx$',
      moduleNameMapper: withMobx,
      setupFiles: [
        '<rootDir>/jest/keepGlobals.ts',
        ...setupFiles,
        '<rootDir>/jest/setupReactNative.ts',
        ...shared.setupFiles,
        '<rootDir>/phone/setup.ts',
      ],
      setupFilesAfterEnv: [...shared.setupFilesAfterEnv, '<rootDir>/jest/drawnTests.ts'],
    },
  ],
};

const { readdirSync, readFileSync } = require('node:fs');
const preset = require('jest-expo/jest-preset');

// The app's users and the dates of its services are in India.
process.env.TZ = 'Asia/Kolkata';

/** How long a test waits for something before it fails, in milliseconds. A busy machine is slow. */
const patience = 10_000;

const roots = ['src', 'marketplace', 'jest', 'scripts', 'plugins'];

const read = (file) => readFileSync(`${__dirname}/${file}`, 'utf8');

/**
 * Tests that draw, or that name what they need of the phone. All others are of logic, and begin several times as fast
 * without React Native.
 */
const withReactNative = roots
  .flatMap((root) => readdirSync(`${__dirname}/${root}`, { recursive: true }).map((file) => `${root}/${file}`))
  .filter((file) => /\.test\.tsx?$/.test(file))
  .filter((file) => /\.tsx$|\.android\./.test(file) || /react-native|expo-/.test(read(file)))
  // The folder of the project stays out of it: brackets in its name would count as a pattern.
  .map((file) => `/${file}$`);

const shared = {
  ...preset,
  roots: roots.map((root) => `<rootDir>/${root}`),
  globalSetup: '<rootDir>/jest/globalSetup.ts',
  globals: { __DEV__: true, patience },
  setupFiles: ['<rootDir>/jest/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/jest/endTimers.ts'],
  moduleNameMapper: {
    ...preset.moduleNameMapper,
    // Their builds for React Native are ES modules, which Jest doesn't read.
    '^(mobx|mobx-react-lite)$': '<rootDir>/node_modules/$1/dist/index.js',
    // The browser's implementation, on the localStorage that jest/setup.ts provides.
    '^@react-native-async-storage/async-storage$':
      '<rootDir>/node_modules/@react-native-async-storage/async-storage/lib/commonjs/AsyncStorage.js',
  },
};

module.exports = {
  testTimeout: 3 * patience,
  reporters: ['default', '<rootDir>/jest/countTests.js'],
  projects: [
    {
      ...shared,
      testRegex: '\\.test\\.ts$',
      testPathIgnorePatterns: ['/node_modules/', ...withReactNative],
      moduleNameMapper: {
        '^react-native$': '<rootDir>/jest/withoutReactNative.js',
        // All of it that isn't drawn.
        '^@react-navigation/native$': '@react-navigation/core',
        ...shared.moduleNameMapper,
      },
    },
    {
      ...shared,
      testRegex: withReactNative,
      // The preset puts React Native's stand-ins over Node's own fetch and its kin: they are kept before and put back after.
      setupFiles: [
        '<rootDir>/jest/keepGlobals.ts',
        ...preset.setupFiles,
        '<rootDir>/jest/setupReactNative.ts',
        ...shared.setupFiles,
      ],
      setupFilesAfterEnv: [...shared.setupFilesAfterEnv, '<rootDir>/jest/drawnTests.ts'],
    },
  ],
};

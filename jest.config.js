const preset = require('jest-expo/jest-preset');

// The app's users and the dates of its services are in India.
process.env.TZ = 'Asia/Kolkata';

module.exports = {
  ...preset,
  roots: ['<rootDir>/src', '<rootDir>/marketplace', '<rootDir>/jest', '<rootDir>/scripts', '<rootDir>/plugins'],
  globalSetup: '<rootDir>/jest/globalSetup.ts',
  // The preset puts React Native's stand-ins over Node's own fetch and its kin: they are kept before and put back after.
  setupFiles: ['<rootDir>/jest/keepGlobals.ts', ...preset.setupFiles, '<rootDir>/jest/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/jest/endTimers.ts'],
  moduleNameMapper: {
    ...preset.moduleNameMapper,
    // Their builds for React Native are ES modules, which Jest doesn't read.
    '^(mobx|mobx-react-lite)$': '<rootDir>/node_modules/$1/dist/index.js',
    '^axios$': '<rootDir>/node_modules/axios/dist/node/axios.cjs',
    // The browser's implementation, on the localStorage that jest/setup.ts provides.
    '^@react-native-async-storage/async-storage$':
      '<rootDir>/node_modules/@react-native-async-storage/async-storage/lib/commonjs/AsyncStorage.js',
  },
  testTimeout: 5000,
  reporters: ['default', '<rootDir>/jest/countTests.js'],
};

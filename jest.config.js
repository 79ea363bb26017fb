const { TEST_DAY } = require('./scripts/jest/testDay');

/** Modules that arrive as ES modules and must be translated for the test runner. */
const TRANSLATED = [
  '(jest-)?react-native',
  '@react-native',
  'expo',
  '@expo',
  '@react-navigation',
  'immer',
  '@reduxjs/toolkit',
  'reselect',
  'redux',
  'redux-thunk',
  'react-redux',
];

const flavour = (platform, testMatch) => ({
  displayName: platform,
  preset: `jest-expo/${platform}`,
  testMatch,
  testPathIgnorePatterns: ['/node_modules/', '/e2e/'],
  testEnvironment: '<rootDir>/scripts/jest/environment.js',
  fakeTimers: { now: TEST_DAY },
  setupFiles: ['<rootDir>/scripts/jest/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest/setupAfterEnv.ts'],
  moduleNameMapper: {
    '/(keyValueStore|credentialStore|reachability|rawFile|fileTransfer|postForm|podModule|podPermissions|orbaniApi|systemDialog|picturePicker|analyticsClient|insets|WebPage|VideoView)$':
      '<rootDir>/src/platform/memory/$1',
    '/createSignInMethods$': '<rootDir>/src/platform/signIn/createSignInMethods.web.ts',
  },
  transform: {
    '\\.[jt]sx?$': [
      'babel-jest',
      {
        caller: { name: 'metro', bundler: 'jest', platform, supportsReactCompiler: true },
        plugins: ['@babel/plugin-transform-dynamic-import'],
      },
    ],
  },
  transformIgnorePatterns: [`/node_modules/(?!(${TRANSLATED.join('|')}))`],
});

module.exports = {
  // A worker's memory grows with each test file. Above this limit Jest starts a new one: a large worker ends so
  // slowly that Jest reports a leak.
  workerIdleMemoryLimit: '800MB',
  projects: [
    flavour('android', ['**/*.test.ts', '**/*.test.tsx', '!**/*.ios.test.tsx']),
    flavour('ios', ['**/*.ios.test.tsx']),
  ],
};

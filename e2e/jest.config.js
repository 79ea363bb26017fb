module.exports = {
  rootDir: '..',
  testEnvironment: '<rootDir>/scripts/jest/nodeEnvironment.js',
  testMatch: ['<rootDir>/e2e/*.test.ts'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^ui-components/(.*)$': '<rootDir>/ui-components/src/$1',
  },
  transform: {
    '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', bundler: 'jest', platform: 'web' } }],
  },
  // Packages are not compiled, except for Expo's module for settings, which Node cannot read as it is.
  transformIgnorePatterns: ['/node_modules/(?!expo/virtual/)'],
  // Only a test that hangs takes so long, even on a busy machine.
  testTimeout: 300_000,
  // A test that fails may leave its browser open.
  forceExit: true,
};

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
  // Expo's settings module is the one that Node cannot read as it is.
  transformIgnorePatterns: ['/node_modules/(?!expo/virtual/)'],
  // Ends what hangs. A busy machine may take many times as long as a quiet one.
  testTimeout: 300_000,
  // A test that fails may leave its browser open.
  forceExit: true,
};

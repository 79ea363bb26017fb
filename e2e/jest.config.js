module.exports = {
  rootDir: '..',
  testMatch: ['<rootDir>/e2e/*.test.ts'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^ui-components/(.*)$': '<rootDir>/ui-components/src/$1',
  },
  transform: { '\\.tsx?$': ['babel-jest', { caller: { name: 'metro', bundler: 'jest', platform: 'web' } }] },
  testTimeout: 60_000,
};

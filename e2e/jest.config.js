module.exports = {
  rootDir: '..',
  testMatch: ['<rootDir>/e2e/*.test.ts'],
  transform: { '\\.tsx?$': ['babel-jest', { caller: { name: 'metro', bundler: 'jest', platform: 'web' } }] },
  testTimeout: 60_000,
};

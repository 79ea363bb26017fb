const {
  projects: [android],
} = require('../../jest.config');

/** The app's code runs only where its platform is replaced, as in the tests. */
module.exports = {
  ...android,
  rootDir: '../..',
  testMatch: ['<rootDir>/scripts/bench/*.bench.ts'],
  // The app keeps its messages for a few seconds.
  forceExit: true,
};

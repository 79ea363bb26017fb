const { runInContext } = require('node:vm');
const NodeEnvironment = require('jest-environment-node').TestEnvironment;
const { MOVE_CLOCK } = require('./testDay');
require('./endAtOnce');

/** For the tests in `e2e`, which run the bundled app and look at it from outside. */
module.exports = class extends NodeEnvironment {
  async setup() {
    await super.setup();
    runInContext(MOVE_CLOCK, this.context);
  }
};

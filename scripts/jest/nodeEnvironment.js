const { runInContext } = require('node:vm');
const NodeEnvironment = require('jest-environment-node').TestEnvironment;
const { MOVE_CLOCK } = require('./testDay');
require('./endAtOnce');

/** For tests that look at the app from outside. */
module.exports = class extends NodeEnvironment {
  async setup() {
    await super.setup();
    runInContext(MOVE_CLOCK, this.context);
  }
};

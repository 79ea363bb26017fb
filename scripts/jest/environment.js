const { setMaxListeners } = require('node:events');
const NativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');
const { runInContext } = require('node:vm');
const { MOVE_CLOCK } = require('./testDay');
require('./endAtOnce');

// A signed-in user's many requests listen for the end of one session.
setMaxListeners(100);

/** What belongs to no session is asked for once more when its connection breaks. */
const LAST_REQUESTS_MS = 50;

/** The framework's test environment replaces what talks to servers; tests talk to a real one. */
module.exports = class extends NativeEnvironment {
  timers = new Set();

  async setup() {
    await super.setup();
    runInContext(MOVE_CLOCK, this.context);
    this.global.hostGlobals = {
      fetch,
      Headers,
      Request,
      Response,
      FormData,
      Blob,
      File,
      AbortController,
      AbortSignal,
    };
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      this.global[name] = (...timing) => {
        const timer = start(...timing);
        this.timers.add(timer);
        return timer;
      };
    }
  }

  /** The last requests need the file's modules, which are taken away next. */
  async handleTestEvent({ name }) {
    if (name === 'run_finish') {
      await new Promise((resolve) => setTimeout(resolve, LAST_REQUESTS_MS));
    }
  }

  /** What the tests of a file leave waiting ends with them, else the test runner could not end. */
  async teardown() {
    for (const timer of this.timers) {
      clearTimeout(timer);
    }
    await super.teardown();
  }
};

const { setMaxListeners } = require('node:events');
const NativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');
const { runInContext } = require('node:vm');
const { MOVE_CLOCK } = require('./testDay');
require('./endAtOnce');

// All requests of a signed-in user listen to the same signal, the end of the session. Node would warn of so many
// listeners.
setMaxListeners(100);

/**
 * The time in which the last requests can finish. Those of a session are cancelled after the last test, but those
 * without one are sent once more when their connection breaks.
 */
const LAST_REQUESTS_MS = 50;

/**
 * The framework's test environment replaces `fetch` and similar globals. The tests talk to a real server, so they
 * need Node's own.
 */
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

  /** Waits for the last requests: they need the test file's modules, which Jest removes next. */
  async handleTestEvent({ name }) {
    if (name === 'run_finish') {
      await new Promise((resolve) => setTimeout(resolve, LAST_REQUESTS_MS));
    }
  }

  /** Stops the timers that a file's tests have left running, else the test runner could not end. */
  async teardown() {
    for (const timer of this.timers) {
      clearTimeout(timer);
    }
    await super.teardown();
  }
};

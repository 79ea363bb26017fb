const NativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

/** The framework's test environment replaces what talks to servers; tests talk to a real one. */
module.exports = class extends NativeEnvironment {
  async setup() {
    await super.setup();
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
  }
};

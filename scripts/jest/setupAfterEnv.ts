import { configure } from '@testing-library/react-native/build/config';
import { currentSession } from '@/core/session/session';

declare global {
  var hostGlobals: Partial<typeof globalThis>;
  var IS_REACT_ACT_ENVIRONMENT: boolean;
}

Object.assign(globalThis, globalThis.hostGlobals);
// Without it, requests are sent by `fetch`, the only way that reaches a server from here.
Reflect.deleteProperty(globalThis, 'XMLHttpRequest');

// Only a test that hangs takes so long, even on a busy machine.
jest.setTimeout(120_000);
// Screens wait for a real server, which may be slow on a busy machine.
configure({ asyncUtilTimeout: 10_000 });
// The server's answers may arrive between two steps of a test. They are then drawn at once, as on a phone.
beforeEach(() => {
  globalThis.IS_REACT_ACT_ENVIRONMENT = false;
});

// Cancels requests that are still under way: they would go on without the file's modules.
afterAll(() => currentSession().abortController.abort());

// Every date field loads Android's date dialog, whose native part exists only in a phone build.
jest.mock('@react-native-community/datetimepicker/src/specs/NativeModuleDatePicker', () => ({}));

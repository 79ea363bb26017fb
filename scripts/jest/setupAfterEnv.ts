import { configure } from '@testing-library/react-native/build/config';
import { currentSession } from '@/core/session/session';

declare global {
  var hostGlobals: Partial<typeof globalThis>;
  var IS_REACT_ACT_ENVIRONMENT: boolean;
}

Object.assign(globalThis, globalThis.hostGlobals);
// Requests then go out by `fetch`, the one way that reaches a server from here.
Reflect.deleteProperty(globalThis, 'XMLHttpRequest');

// Ends what hangs. A busy machine may take many times as long as a quiet one.
jest.setTimeout(120_000);
// Screens talk to a real server, which a busy machine keeps waiting.
configure({ asyncUtilTimeout: 10_000 });
// Its answers may come between two steps of a test, and are drawn then, as on a phone.
beforeEach(() => {
  globalThis.IS_REACT_ACT_ENVIRONMENT = false;
});

// What a test file has left on its way would go on without the file's modules.
afterAll(() => currentSession().ending.abort());

// Android's dialog belongs to the phone build, and whoever draws a date field loads it.
jest.mock('@react-native-community/datetimepicker/src/specs/NativeModuleDatePicker', () => ({}));

import { configure } from '@testing-library/react-native/build/config';

declare global {
  var hostGlobals: Partial<typeof globalThis>;
}

Object.assign(globalThis, globalThis.hostGlobals);
// Requests then go out by `fetch`, the one way that reaches a server from here.
Reflect.deleteProperty(globalThis, 'XMLHttpRequest');

jest.setTimeout(30_000);
// Screens talk to a real server, which a busy machine keeps waiting.
configure({ asyncUtilTimeout: 10_000 });

// Android's dialog belongs to the phone build, and whoever draws a date field loads it.
jest.mock('@react-native-community/datetimepicker/src/specs/NativeModuleDatePicker', () => ({}));

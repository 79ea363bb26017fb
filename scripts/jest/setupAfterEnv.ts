declare global {
  var hostGlobals: Partial<typeof globalThis>;
}

Object.assign(globalThis, globalThis.hostGlobals);
// Requests then go out by `fetch`, the one way that reaches a server from here.
Reflect.deleteProperty(globalThis, 'XMLHttpRequest');

jest.setTimeout(30_000);

export {};

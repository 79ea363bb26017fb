import { TurboModuleRegistry } from 'react-native';

test('asks only the phone, and no server, whether there is a network', async () => {
  // An iPhone reports its network in this form.
  const getCurrentState = async () => ({ type: 'wifi', isConnected: true, details: {} });
  jest
    .spyOn(TurboModuleRegistry, 'getEnforcing')
    .mockReturnValue({ getCurrentState, addListener: () => {}, removeListeners: () => {} } as never);
  const ask = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('No answer'));
  // Without the file extension, Jest would load the in-memory version from `src/platform/memory`.
  const { listenToReachability } = require('./reachability.ts') as typeof import('./reachability');
  expect(await new Promise(listenToReachability)).toBe(true);
  expect(ask).not.toHaveBeenCalled();
});

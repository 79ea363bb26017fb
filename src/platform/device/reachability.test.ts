import { TurboModuleRegistry } from 'react-native';

test('asks nobody but the phone whether there is a network', async () => {
  // As an iPhone reports it.
  const getCurrentState = async () => ({ type: 'wifi', isConnected: true, details: {} });
  jest
    .spyOn(TurboModuleRegistry, 'getEnforcing')
    .mockReturnValue({ getCurrentState, addListener: () => {}, removeListeners: () => {} } as never);
  const ask = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('No answer'));
  // With its ending: without it Jest would load the stand-in from `src/platform/memory`.
  const { listenToReachability } = require('./reachability.ts') as typeof import('./reachability');
  expect(await new Promise(listenToReachability)).toBe(true);
  expect(ask).not.toHaveBeenCalled();
});

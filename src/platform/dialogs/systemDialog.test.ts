import { AppState, TurboModuleRegistry } from 'react-native';
// Without the file extension, Jest would load the in-memory version from `src/platform/memory`.
import { openDialog } from './systemDialog.ts';

const showAlert = jest.fn();

const changeAppState = (state: 'active' | 'background') => {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener(state);
};

test('a dialog that opened just before the user left the app opens again on return, and answers once', () => {
  jest.spyOn(TurboModuleRegistry, 'getEnforcing').mockReturnValue({ showAlert } as never);
  const onClosed = jest.fn();
  openDialog({ kind: 'alert', buttons: [{ text: 'OK' }], isCancelable: true }, onClosed);
  changeAppState('background');
  changeAppState('active');
  expect(showAlert).toHaveBeenCalledTimes(2);
  const [first, second] = showAlert.mock.calls.map(([_config, _fail, answer]) => answer);
  first('dismissed');
  expect(onClosed).not.toHaveBeenCalled();
  second('buttonClicked', -1);
  expect(onClosed.mock.calls).toEqual([[0]]);
});

import { AppState, TurboModuleRegistry } from 'react-native';
// By its whole name: the shorter one leads to the dialogs of tests.
import { openDialog } from './systemDialog.ts';

const showAlert = jest.fn();

const changeAppState = (state: 'active' | 'background') => {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener(state);
};

test('a dialog that the system may have dropped while the app left opens once more, and answers once', () => {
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

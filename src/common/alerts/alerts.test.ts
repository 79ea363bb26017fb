import { AppState, Linking } from 'react-native';
import { translate } from '@/i18n/translate';
import { isStrayTap } from '@/platform/controls/strayTaps';
import { optionSheet } from '@/platform/dialogs/optionSheet';
import { answerDialog, dismissDialog, shownDialog } from '@/platform/memory/systemDialog';
import { showAlert, showConfirmAlert } from './alertUtil';
import { openExternalUrl } from './openExternalUrl';

test("dialogs open one after another, even if a button's action throws", () => {
  const remove = jest.fn(() => {
    throw new Error('failed');
  });
  const stay = jest.fn();
  showConfirmAlert('Remove?', 'For ever', remove);
  showAlert('Second', '');
  optionSheet({
    options: [{ text: 'Stay', style: 'cancel', onPress: stay }, { text: 'Go' }],
  });

  expect(shownDialog()).toMatchObject({ title: 'Remove?', isCancelable: false });
  expect(shownDialog()?.buttons.map(({ text }) => text)).toEqual(['Cancel', 'OK']);
  expect(() => answerDialog('OK')).toThrow('failed');
  expect(remove).toHaveBeenCalledTimes(1);
  expect(shownDialog()?.title).toBe('Second');
  answerDialog('OK');
  dismissDialog();
  expect(stay).toHaveBeenCalledTimes(1);
  expect(shownDialog()).toBeUndefined();
});

test('the second tap of a double tap chooses nothing from the menu that the first tap opened', () => {
  const tapAt = (at: number) => isStrayTap({ at, x: 350, y: 80 });
  expect(tapAt(1000)).toBe(false);
  optionSheet({ options: [{ text: 'End plan', style: 'destructive' }] });
  expect(tapAt(1200)).toBe(true);
  dismissDialog();
});

test('an alert that is raised in the background opens when the user returns to the app', () => {
  Object.assign(AppState, { currentState: 'background' });
  showAlert('Upload failed', '');
  expect(shownDialog()).toBeUndefined();
  Object.assign(AppState, { currentState: 'active' });
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) {
    listener('active');
  }
  expect(shownDialog()?.title).toBe('Upload failed');
  answerDialog('OK');
});

test.each([
  ['no app can open it', 'https://www.runvik.example', false, undefined],
  ['opening fails', 'https://www.runvik.example', true, new Error('no browser')],
  ['its scheme is not allowed', 'intent://pay#Intent;scheme=bank;end', true, undefined],
])('a link shows an alert if %s', async (_case, url, canOpen, failure) => {
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(canOpen);
  jest
    .spyOn(Linking, 'openURL')
    .mockImplementation(() => (failure ? Promise.reject(failure) : Promise.resolve()));
  await openExternalUrl(url);
  await Promise.resolve();
  expect(shownDialog()?.message).toBe(translate('error.Unable to open URL'));
  answerDialog('OK');
});

import { player } from '../local-server/data/accounts';
import { type App, openApp } from './openApp';
import { signIn } from './signIn';
import { tapId, tapText } from './taps';

let app: App;

beforeAll(async () => {
  app = await openApp();
  await signIn(app);
  await app.page.getByTestId('profileScreenTab').tap();
});

afterAll(() => app.close());

it('shows distances in miles, also on screens that were already open, once the player has chosen them', async () => {
  await app.page.getByText('Km', { exact: true }).filter({ visible: true }).first().waitFor();
  await tapId(app, 'profileScreenSettings');
  await app.page.getByTestId('distanceMetricPicker').selectOption({ label: 'mi' });
  await app.page.goBack();
  await app.page.getByText('mi', { exact: true }).filter({ visible: true }).first().waitFor();
});

it('changes a password that is typed without a tap between the fields', async () => {
  await tapId(app, 'profileScreenSettings');
  await tapId(app, 'changePasswordSettingButton');
  await tapId(app, 'oldPasswordTextField');
  for (const password of [player.password ?? '', 'handball', 'handball']) {
    await app.page.keyboard.type(password);
    await app.page.keyboard.press('Enter');
  }
  await app.page.getByText(/changed successfully/).waitFor();
  expect(app.state.accountOfEmail(player.email)?.password).toBe('handball');
  await tapText(app, /^continue$/i);
  await app.page.goBack();
});

it('deletes an account, and signs its owner out', async () => {
  await tapId(app, 'profileScreenSettings');
  await tapId(app, 'dataAndPrivacyButton');
  await tapId(app, 'gotoDeleteAccountScreenButton');
  await app.page.getByTestId('deleteAccountButton').tap();
  await tapText(app, /^delete$/i);
  await app.page.getByTestId('deleteAccountConfirmationDoneButton').tap();
  await tapText(app, /^get started$/i);
  expect(app.state.accountOfEmail(player.email)).toBeUndefined();
  expect(app.faults).toEqual([]);
});

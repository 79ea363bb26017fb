import { openApp } from './openApp';
import { tapText } from './signIn';

type App = Awaited<ReturnType<typeof openApp>>;

let app: App;

beforeEach(async () => {
  app = await openApp();
});

afterEach(() => app.close());

it('leads to a new password with one tap, whatever field has the focus', async () => {
  await tapText(app, /^get started$/i);
  await app.page.getByTestId('teamSignInButton').tap();
  await app.page.getByTestId('teamSignInPasswordBox').tap();
  await app.page.getByTestId('forgotPassword').tap();
  await app.page.getByTestId('resetPassword').waitFor();
});

it('keeps the window of a sign-up open on a double tap, and closes it once the link has gone', async () => {
  const { page } = app;
  await tapText(app, /^get started$/i);
  await page.getByTestId('signUpButton').tap();
  await page.getByTestId('registerEmailInput').fill('eva@runvik.example');
  await page.getByTestId('registerFirstNameInput').fill('Eva');
  await page.getByTestId('registerLastNameInput').fill('van der Dyk');

  const next = await page.getByTestId('registerContinueButton').boundingBox();
  if (!next) throw new Error('The button should be there.');
  for (const _ of ['first', 'second']) {
    await page.touchscreen.tap(next.x + next.width / 2, next.y + next.height / 2);
  }
  await page.getByRole('checkbox').tap();
  await page.locator('select').selectOption({ index: 3 });
  await page.getByTestId('registerModalContinueButton').tap();
  await page.getByTestId('createManualPassword').waitFor();

  await page.goBack();
  await page.getByTestId('registerContinueButton').waitFor();
  expect(await page.getByTestId('registerModalContinueButton').count()).toBe(0);
  expect(await page.getByTestId('registerLastNameInput').inputValue()).toBe('van der Dyk');
});

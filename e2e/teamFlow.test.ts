import { coach, tester } from '../local-server/data/accounts';
import { type App, openApp } from './openApp';
import { signIn } from './signIn';
import { tapText } from './taps';

let app: App;

beforeAll(async () => {
  app = await openApp();
});

afterAll(() => app.close());

const openTeam = async (user: Pick<App, 'page'>) => {
  await user.page.getByTestId('profileScreenTab').tap();
  await tapText(user, /^teams$/i);
};

it("lets a player join by the coach's link, with their name in the coach's list", async () => {
  await app.context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn(app, coach);
  await openTeam(app);
  await tapText(app, /^squad management$/i);
  await app.page.getByRole('radio', { name: 'Under 23' }).tap();
  await tapText(app, /^add players$/i);
  await tapText(app, /^invite new teammates$/i);
  await app.page.getByText(/copied/i).waitFor();
  const link = await app.page.evaluate(() => navigator.clipboard.readText());

  // Another phone, which follows the link before anybody has signed in.
  const phone = await app.newPhone();
  const invited = { page: await phone.newPage() };
  await invited.page.goto(/\S+$/.exec(link)?.[0] ?? '');
  await signIn(invited, tester);
  await tapText(invited, /^join team$/i);
  await tapText(invited, /^continue$/i);
  await invited.page.getByText('Dana Rossi').waitFor();

  await tapText(app, /^done$/i);
  await tapText(app, /^me$/i);
  await tapText(app, /^teams$/i);
  await app.page.getByText('Ines Falk').waitFor();
  expect(app.faults).toEqual([]);
});

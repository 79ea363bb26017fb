import { type App, openApp } from './openApp';
import { signIn } from './signIn';
import { BETWEEN_TAPS_MS } from './taps';

let app: App;

beforeAll(async () => {
  app = await openApp();
  await signIn(app);
});

afterAll(() => app.close());

const visible = (text: string) => app.page.getByText(text, { exact: true }).filter({ visible: true }).last();

const openTab = (tab: string) => app.page.getByTestId(tab).tap();

const goBack = async () => {
  await app.page.waitForTimeout(BETWEEN_TAPS_MS);
  await app.page.getByLabel('Back').filter({ visible: true }).last().tap();
};

it('opens an article from the home screen, and returns there', async () => {
  await app.page.getByTestId('homeArticleCard').tap();
  await visible('SHARE').waitFor();
  await goBack();
  await app.page.locator('[role=tab][aria-selected=true] [data-testid=homeTab]').waitFor();
});

it('keeps the rating that a reader gives an article', async () => {
  await openTab('contentHubTab');
  await visible('Press as a pair').tap();
  await app.page.getByLabel('This was helpful!').filter({ visible: true }).tap();
  await visible('This was helpful!').waitFor();
  await goBack();
  await visible('Press as a pair').tap();
  await visible('This was helpful!').waitFor();
});

it('opens a related article over the first', async () => {
  await visible('Rondo with a way out').tap();
  await visible('FIVE AGAINST TWO').waitFor();
  await goBack();
  await visible('TWO AGAINST THREE').waitFor();
  expect(app.faults).toEqual([]);
});

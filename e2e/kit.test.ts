import { readFile } from 'node:fs/promises';
import { type App, openApp } from './openApp';

let kit: App;

beforeAll(async () => {
  kit = await openApp('/', 'kit');
});

afterAll(async () => {
  await kit.close();
});

/** Each test begins on a page of its own, so that it counts its own reports. */
const openSection = async (section: string) => {
  const { page, origin } = kit;
  await page.goto('about:blank');
  await page.goto(`${origin}/#${section}`);
  return page;
};

/** The page's report about the controls' events: how many there were, and the last one. */
const report = () => kit.page.getByRole('status').first();

const waitForReport = (text: string) => report().filter({ hasText: text }).waitFor();

test('every section is drawn without a fault', async () => {
  const page = await openSection('');
  const links = page.getByRole('link');
  const names = await links.allInnerTexts();
  expect(names.length).toBeGreaterThan(10);
  for (const name of names) {
    await links.filter({ hasText: name }).click();
    await page.getByRole('heading', { name, exact: true }).waitFor();
    await page.goBack();
  }
  expect(kit.faults).toEqual([]);
});

test('a picker reports the number of the chosen item, even 0 for the first one', async () => {
  const page = await openSection('Pickers');
  const picker = page.getByLabel('Injuries');
  await picker.selectOption('No injuries');
  await waitForReport('SetupPicker: 0');
  await page.getByText('No injuries').first().waitFor();
  await picker.selectOption('Injured');
  await waitForReport('SetupPicker: 1');
});

test('a date field shows the day that was picked', async () => {
  const page = await openSection('Fields');
  await page.getByLabel('Date of birth').fill('2010-05-01');
  await page.getByText('1st May 2010').waitFor();
});

test('a birth date can be typed', async () => {
  const page = await openSection('Fields');
  await page.getByLabel('Date of birth').focus();
  await page.keyboard.type('05012001', { delay: 30 });
  await page.keyboard.press('Tab');
  await page.getByText('1st May 2001').waitFor();
});

test('error messages do not make a form higher', async () => {
  const page = await openSection('Fields');
  const submit = page.getByRole('button', { name: 'SUBMIT' });
  const topOf = async (control: typeof submit) => (await control.boundingBox())?.y ?? Number.NaN;
  const heightOfForm = async () => (await topOf(submit)) - (await topOf(page.getByPlaceholder('Password')));
  await submit.waitFor();
  const height = await heightOfForm();
  await submit.click();
  await page.getByText('This field is required').first().waitFor();
  expect(await heightOfForm()).toBeCloseTo(height, 0);
});

test('two quick taps on a switch report one change', async () => {
  const page = await openSection('Checks');
  const live = page.getByRole('switch', { name: 'Live' });
  // Both taps come from within the page: a second one from outside may arrive only after the switch has come to
  // rest.
  await live.evaluate(async (control: HTMLElement) => {
    control.click();
    await new Promise(requestAnimationFrame);
    control.click();
  });
  await page.getByRole('switch', { name: 'Live', checked: true }).waitFor();
  await page.waitForTimeout(1100);
  expect(await report().innerText()).toMatch(/^1\s+Switch: true$/);
});

test('the focus returns to its button after an alert, and after the layer below the alert', async () => {
  const page = await openSection('Layers');
  const focused = () => page.evaluate(() => document.activeElement?.textContent);
  await page.getByRole('button', { name: 'OPEN BOX' }).click();
  await page.getByRole('button', { name: 'ASK OVER IT' }).click();
  const alert = page.getByRole('alertdialog');
  await page.keyboard.press('Escape');
  await alert.getByRole('button', { name: 'Cancel' }).click();
  await alert.waitFor({ state: 'detached' });
  expect(await focused()).toBe('ASK OVER IT');
  await page.keyboard.press('Escape');
  await page.getByRole('dialog', { name: 'Team' }).waitFor({ state: 'detached' });
  expect(await focused()).toBe('OPEN BOX');
});

test('arrow keys move through tabs', async () => {
  const page = await openSection('Tabs');
  await page.getByRole('tab', { name: 'MONTH' }).focus();
  await page.keyboard.press('ArrowRight');
  await waitForReport('TabSelector: "Season"');
});

test('a shared picture shows the page that the user sees', async () => {
  const page = await openSection('Sharing');
  // Without a share sheet the picture is downloaded.
  await page.evaluate(() => Object.assign(navigator, { canShare: undefined }));
  const share = async () => {
    const download = page.waitForEvent('download');
    await page.getByRole('button', { name: 'SHARE THE PAGE' }).click();
    return readFile(await (await download).path());
  };
  const second = await share();
  await page.getByText('SECOND HALF').hover();
  await page.mouse.wheel(-280, 0);
  await page.waitForTimeout(700);
  expect((await share()).equals(second)).toBe(false);
});

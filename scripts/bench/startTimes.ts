import { basename, dirname } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { evaluatedModules, watchCalls } from './evaluatedModules';
import { type Figure, leastOf } from './figures';
import { SLOWDOWN } from './playerPage';
import { distOf, serve } from './serve';

interface Subject {
  /** The bundle's folder below dist/. */
  folder: string;
  /** The test id of an element that the first scene shows. */
  firstScene: string;
}

type Start = Record<'sceneMs' | 'scriptKB' | 'heapMB', number>;

const ROUNDS = 5;

const BARE_APP: Subject = { folder: 'bare', firstScene: 'firstScene' };
const ourApp = (folder: string): Subject => ({ folder, firstScene: 'landingLogo' });

/**
 * Notes in the page itself when an element appears, because asking from outside again and again would slow the
 * page.
 */
const recordAppearance = (testId: string) => {
  const observer = new MutationObserver(() => {
    if (document.querySelector(`[data-testid="${testId}"]`)) {
      observer.disconnect();
      requestAnimationFrame(() => performance.mark('first-scene'));
    }
  });
  observer.observe(document, { childList: true, subtree: true });
};

const markTime = (page: Page) =>
  page
    .waitForFunction(() => performance.getEntriesByName('first-scene')[0]?.startTime)
    .then((handle) => handle.jsonValue() as Promise<number>);

const scriptSize = (page: Page) =>
  page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.endsWith('.js'))
      .reduce((sum, entry) => sum + (entry as PerformanceResourceTiming).decodedBodySize, 0),
  );

/**
 * This file arrives right after the first scene. It is held back, because the measured heap might otherwise contain
 * part of it.
 */
const REST_OF_APP = 'restOfApp';

const measure = async (browser: Browser, { folder, firstScene }: Subject): Promise<Start> => {
  const { origin, close } = await serve(folder, undefined, REST_OF_APP);
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.addInitScript(recordAppearance, firstScene);
  await page.goto(origin);
  const sceneMs = await markTime(page);
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  const scriptKB = (await scriptSize(page)) / 1024;
  await context.close();
  await close();
  return { sceneMs, scriptKB, heapMB: usedSize / 1024 / 1024 };
};

/** Opens both apps in turn, and compares how late and how large ours is. */
export const startFigures = async (browser: Browser, folder: string) => {
  const bare: Start[] = [];
  const ours: Start[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    bare.push(await measure(browser, BARE_APP));
    ours.push(await measure(browser, ourApp(folder)));
  }
  const compared = (name: keyof Start) => ({ value: leastOf(ours, name), bare: leastOf(bare, name) });
  const bareMs = leastOf(bare, 'sceneMs');
  const figures: Figure[] = [
    { what: "The bare app's first scene", value: bareMs, unit: 'ms' },
    { what: 'First scene', ...compared('sceneMs'), unit: 'ms', target: 1.4 },
    { what: 'Heap of the first scene', ...compared('heapMB'), unit: 'MB', target: 1.5 },
    { what: 'Script of the first scene', ...compared('scriptKB'), unit: 'KB' },
  ];
  return { bareMs, figures };
};

/** Lists the modules that the first scene evaluates, so that one notices a screen or a chart among them. */
export const listFirstModules = async (browser: Browser, folder: string) => {
  const { origin, close } = await serve(folder);
  const page = await browser.newPage();
  const scriptsSoFar = await watchCalls(page);
  await page.addInitScript(recordAppearance, ourApp(folder).firstScene);
  await page.goto(origin);
  await markTime(page);
  const modules = evaluatedModules(distOf(folder), await scriptsSoFar());
  await page.close();
  await close();
  const folders = new Map<string, string[]>();
  for (const module of modules) {
    const name = dirname(module);
    folders.set(name, [...(folders.get(name) ?? []), basename(module).replace(/\.tsx?$/, '')]);
  }
  console.log(`\nThe first scene evaluates ${modules.length} modules of our own`);
  for (const [name, files] of folders) {
    console.log(`${name}: ${files.join(' ')}`);
  }
};

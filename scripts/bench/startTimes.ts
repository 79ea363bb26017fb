import { basename, dirname, join } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { Browser, Page } from 'playwright-core';
import { createServer } from '../../local-server/createServer';
import { ServerState } from '../../local-server/ServerState';
import { evaluatedModules, watchCalls } from './evaluatedModules';

interface Subject {
  name: string;
  /** Below dist/. */
  folder: string;
  /** What the first scene is known by. */
  firstScene: string;
}

interface Start {
  sceneMs: number;
  scriptKB: number;
  heapMB: number;
}

const ROUNDS = 7;
const SLOWDOWN = 4;

const SUBJECTS: readonly [Subject, Subject] = [
  { name: 'bare app', folder: 'bare', firstScene: 'firstScene' },
  { name: 'our app', folder: 'web', firstScene: 'landingLogo' },
];

/** Notes in the page itself when an element appears, so that nobody's polling is measured along. */
const noteAppearance = (testId: string) => {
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

const distOf = (folder: string) => join(__dirname, '..', '..', 'dist', folder);

const serve = (folder: string) => {
  const server = createServer(new ServerState());
  server.register(fastifyStatic, { root: distOf(folder) });
  return server;
};

const measure = async (browser: Browser, { folder, firstScene }: Subject): Promise<Start> => {
  const server = serve(folder);
  const origin = await server.listen({ port: 0, host: '127.0.0.1' });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.addInitScript(noteAppearance, firstScene);
  await page.goto(origin);
  const sceneMs = await markTime(page);
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  const scriptKB = (await scriptSize(page)) / 1024;
  await context.close();
  await server.close();
  return { sceneMs, scriptKB, heapMB: usedSize / 1024 / 1024 };
};

const median = (values: readonly number[]) =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

const medianStart = (starts: readonly Start[]): Start => ({
  sceneMs: median(starts.map(({ sceneMs }) => sceneMs)),
  scriptKB: median(starts.map(({ scriptKB }) => scriptKB)),
  heapMB: median(starts.map(({ heapMB }) => heapMB)),
});

const row = (name: string, { sceneMs, scriptKB, heapMB }: Start, digits: number) =>
  [name.padEnd(10), sceneMs, scriptKB, heapMB]
    .map((cell) => (typeof cell === 'number' ? cell.toFixed(digits).padStart(14) : cell))
    .join('');

/** Opens both apps in turn and prints how much later and larger ours is. */
export const compareStarts = async (browser: Browser) => {
  const bare: Start[] = [];
  const ours: Start[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    bare.push(await measure(browser, SUBJECTS[0]));
    ours.push(await measure(browser, SUBJECTS[1]));
  }
  const [bareStart, ourStart] = [medianStart(bare), medianStart(ours)];
  const ratio: Start = {
    sceneMs: ourStart.sceneMs / bareStart.sceneMs,
    scriptKB: ourStart.scriptKB / bareStart.scriptKB,
    heapMB: ourStart.heapMB / bareStart.heapMB,
  };
  console.log(`\nStart, processor slowed ${SLOWDOWN} times, median of ${ROUNDS}`);
  console.log(
    `${''.padEnd(10)}${['first scene ms', 'script KB', 'heap MB'].map((head) => head.padStart(14)).join('')}`,
  );
  console.log(row(SUBJECTS[0].name, bareStart, 1));
  console.log(row(SUBJECTS[1].name, ourStart, 1));
  console.log(row('ratio', ratio, 2));
  console.log(`${'target'.padEnd(10)}${'1.40'.padStart(14)}${''.padStart(14)}${'1.50'.padStart(14)}`);
};

/** Names what the first scene evaluates, so that a screen or a chart that slips in shows. */
export const listFirstModules = async (browser: Browser) => {
  const { folder, firstScene } = SUBJECTS[1];
  const server = serve(folder);
  const origin = await server.listen({ port: 0, host: '127.0.0.1' });
  const page = await browser.newPage();
  const scriptsSoFar = await watchCalls(page);
  await page.addInitScript(noteAppearance, firstScene);
  await page.goto(origin);
  await markTime(page);
  const modules = evaluatedModules(distOf(folder), await scriptsSoFar());
  await page.close();
  await server.close();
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

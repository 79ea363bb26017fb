import { readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { AnyMap, LEAST_UPPER_BOUND, originalPositionFor } from '@jridgewell/trace-mapping';
import type { Page } from 'playwright-core';

/** How a module begins in the bundle: as a function that is called when the module is first needed. */
const MODULE_START = /__d\(\(?(?=function|\()/g;

interface Script {
  url: string;
  /** The offsets of the functions that have run. */
  called: ReadonlySet<number>;
}

/**
 * Starts to record which functions of the page's scripts run, so call it before the page is opened. Resolves
 * to a function that returns the record.
 */
export const watchCalls = async (page: Page) => {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Profiler.enable');
  await devTools.send('Profiler.startPreciseCoverage', { callCount: true, detailed: false });
  return async (): Promise<Script[]> => {
    const { result } = await devTools.send('Profiler.takePreciseCoverage');
    return result.map(({ url, functions }) => ({
      url,
      called: new Set(
        functions.flatMap(({ ranges: [range] }) => (range && range.count > 0 ? [range.startOffset] : [])),
      ),
    }));
  };
};

const modulesOf = (folder: string, { url, called }: Script) => {
  const file = join(folder, '_expo/static/js/web', basename(url));
  const code = readFileSync(file, 'utf8');
  const map = AnyMap(readFileSync(`${file}.map`, 'utf8'));
  const lineStarts = [0, ...[...code.matchAll(/\n/g)].map(({ index }) => index + 1)];
  return [...code.matchAll(MODULE_START)].flatMap(({ index, 0: { length } }) => {
    const start = index + length;
    if (!called.has(start)) {
      return [];
    }
    const line = lineStarts.findLastIndex((lineStart) => lineStart <= start);
    const column = start - (lineStarts[line] ?? 0);
    const { source } = originalPositionFor(map, { line: line + 1, column, bias: LEAST_UPPER_BOUND });
    return source ? [source.replace(/^\//, '')] : [];
  });
};

/** The app's own modules that have been evaluated; needs a bundle with source maps. */
export const evaluatedModules = (folder: string, scripts: readonly Script[]) =>
  scripts
    .filter(({ url }) => url.endsWith('.js'))
    .flatMap((script) => modulesOf(folder, script))
    .filter((source) => /^(src|ui-components|index)/.test(source))
    .sort();

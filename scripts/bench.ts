import { chromium } from 'playwright-core';
import { printFigures } from './bench/figures';
import { listFirstModules, startFigures } from './bench/startTimes';
import { visitFigures } from './bench/visitFigures';
import { bundle } from './bundle';
import { findChromium } from './chromium';

const bench = async () => {
  console.log('Bundling our app and a bare one …');
  await bundle('web', '--source-maps');
  await bundle('bare');
  const browser = await chromium.launch({ executablePath: await findChromium() });
  await listFirstModules(browser, 'web');
  const { bareMs, figures } = await startFigures(browser, 'web');
  printFigures([...figures, ...(await visitFigures(browser, 'web', bareMs))]);
  await browser.close();
};

bench().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});

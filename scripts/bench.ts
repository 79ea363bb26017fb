import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { timeSignIn } from './bench/signInTime';
import { compareStarts, listFirstModules } from './bench/startTimes';
import { bundle } from './bundle';
import { findChromium } from './chromium';

const bench = async () => {
  console.log('Bundling our app and a bare one …');
  await bundle('web', '--source-maps');
  await bundle('bare');
  const browser = await chromium.launch({ executablePath: await findChromium() });
  await compareStarts(browser);
  await listFirstModules(browser);
  await browser.close();
  await timeSignIn();
  const jest = join(__dirname, '..', 'node_modules', '.bin', 'jest');
  spawnSync(jest, ['--config', 'scripts/bench/jest.config.js'], { stdio: 'inherit' });
};

bench().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});

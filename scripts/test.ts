import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { bundle } from './bundle';
import { findChromium } from './chromium';

const BIN = join(__dirname, '..', 'node_modules', '.bin');

/** Runs one tool and prints its output. If the tool fails, the whole run ends. */
const run = (tool: string, ...args: string[]) =>
  new Promise<void>((resolve, reject) => {
    console.log(`\n> ${tool} ${args.join(' ')}`);
    const child = spawn(join(BIN, tool), args, { stdio: 'inherit' });
    child.on('error', reject);
    child.on('close', (code) => (code === 0 ? resolve() : reject(new Error(`${tool} failed`))));
  });

/** Bundles of readable code in place of bytecode, because the tests run them in Node. */
const READABLE = ['--no-bytecode', '--no-minify'];

const bundleAll = async () => {
  console.log('\n> bundles for the browser, Android and iOS, and the kit');
  await bundle('web');
  await bundle('kit');
  await bundle('android', ...READABLE);
  await bundle('ios', ...READABLE);
};

const test = async () => {
  await findChromium();
  await run('biome', 'ci');
  await run('tsc', '--noEmit');
  await run('jest');
  await bundleAll();
  await run('jest', '--config', 'e2e/jest.config.js');
};

test().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});

import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { localBuild } from './localBuild';

const ROOT = join(__dirname, '..');

/** Browser bundles that start from another file than the app's, each with the bundler's settings for that. */
const OTHER_ENTRIES = { kit: 'kit/metro.config.js', bare: 'scripts/bench/bare/metro.config.js' };

type OtherEntry = keyof typeof OTHER_ENTRIES;
type Bundle = 'web' | 'android' | 'ios' | OtherEntry;

/** The local server's address for a phone. The browser's app finds the server at the address of its own page. */
export const PHONE_SERVER = 'http://localhost:8090';

const isPhone = (name: Bundle) => name === 'android' || name === 'ios';

const isOtherEntry = (name: Bundle): name is OtherEntry => name in OTHER_ENTRIES;

/** Makes dist/<name> without any network. `moreArguments` go to the bundler. */
export const bundle = (name: Bundle, ...moreArguments: string[]) =>
  new Promise<void>((resolve, reject) => {
    const expo = join(ROOT, 'node_modules', '.bin', 'expo');
    const config = isOtherEntry(name) ? OTHER_ENTRIES[name] : undefined;
    const target = ['-p', config ? 'web' : name, '--output-dir', `dist/${name}`];
    const child = spawn(expo, ['export', ...target, ...moreArguments], {
      cwd: ROOT,
      env: {
        ...localBuild(isPhone(name) ? PHONE_SERVER : ''),
        EXPO_OFFLINE: '1',
        EXPO_NO_TELEMETRY: '1',
        CI: '1',
        ...(config && { EXPO_OVERRIDE_METRO_CONFIG: config }),
      },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', (text) => {
        output += text;
      });
    }
    child.on('error', reject);
    child.on('close', (code) =>
      code === 0 ? resolve() : reject(new Error(`Bundling ${name} failed:\n${output}`)),
    );
  });

import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { localBuild } from './localBuild';

/** Phone builds use a bundler that they find on 8081, and this one's settings are the browser's. */
const PORT = process.env.PORT ?? '8082';

const expo = join(__dirname, '..', 'node_modules', '.bin', 'expo');
spawn(expo, ['start', '--web', '--port', PORT], { stdio: 'inherit', env: localBuild() }).on(
  'close',
  (code) => {
    process.exitCode = code ?? 1;
  },
);

import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { localBuild } from './localBuild';

/** Not 8081, where phone builds look for their bundler: this one has the settings of the browser's app. */
const PORT = process.env.PORT ?? '8082';

const expo = join(__dirname, '..', 'node_modules', '.bin', 'expo');
spawn(expo, ['start', '--web', '--port', PORT], { stdio: 'inherit', env: localBuild() }).on(
  'close',
  (code) => {
    process.exitCode = code ?? 1;
  },
);

import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];

const onPath = (name: string) => {
  try {
    return execFileSync('which', [name], { encoding: 'utf8' }).trim();
  } catch {
    return '';
  }
};

const find = () => process.env.CHROMIUM ?? NAMES.map(onPath).find(Boolean);

const canInstall = () => existsSync('/etc/debian_version') && process.getuid?.() === 0;

/**
 * Finds the browser for the tests. If it is missing, installs it for root on Debian, and otherwise throws an error.
 */
export const findChromium = async () => {
  if (!find() && canInstall()) {
    console.log('Installing Chromium for the browser tests …');
    execFileSync('apt-get', ['update'], { stdio: 'ignore' });
    execFileSync('apt-get', ['install', '-y', 'chromium'], { stdio: 'ignore' });
  }
  const path = find();
  if (!path) {
    throw new Error('The browser tests need Chromium: install it, or name it as CHROMIUM=/path/to/it');
  }
  return path;
};

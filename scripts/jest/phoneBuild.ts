import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import type { AndroidConfig, InfoPlist } from 'expo/config-plugins';

interface Introspection {
  _internal: {
    modResults: {
      ios: { infoPlist: InfoPlist };
      android: { manifest: AndroidConfig.Manifest.AndroidManifest };
    };
  };
}

/** What the native projects declare if no build setting is set. */
export const readPhoneBuild = () => {
  const root = join(__dirname, '..', '..');
  const expo = join(root, 'node_modules', '.bin', 'expo');
  const output = execFileSync(expo, ['config', '--type', 'introspect', '--json'], {
    cwd: root,
    env: {
      PATH: process.env.PATH,
      HOME: process.env.HOME,
      NODE_ENV: 'production',
      EXPO_NO_DOTENV: '1',
      EXPO_OFFLINE: '1',
    },
    encoding: 'utf8',
  });
  const { ios, android } = (JSON.parse(output) as Introspection)._internal.modResults;
  return { infoPlist: ios.infoPlist, manifest: android.manifest.manifest };
};

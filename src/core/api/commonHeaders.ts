import { AppVersion } from '@/core/config/AppConfig';
import { isOnAppServer } from '@/core/serverAddress/baseUrl';
import { osName } from '@/platform/device/os';

export const TOKEN_HEADER = 'X-XSRF-TOKEN';

let locale: string | null = null;

/** The language in which the server words its texts; none is told before the first change of language. */
export const setLocaleHeader = (code: string) => {
  locale = code;
};

/** What every request carries; the token goes to the app server alone. */
export const commonHeaders = (path: string, token: string | null): Record<string, string> => ({
  appVersion: `${AppVersion}-${osName()}`,
  'Content-Type': 'application/json',
  ...(locale === null ? null : { appLocale: locale }),
  ...(token !== null && isOnAppServer(path) ? { [TOKEN_HEADER]: token } : null),
});

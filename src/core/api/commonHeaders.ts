import { AppVersion } from '@/core/config/AppConfig';
import { isOnAppServer } from '@/core/serverAddress/baseUrl';
import { osName } from '@/platform/device/os';

export const TOKEN_HEADER = 'X-XSRF-TOKEN';

let locale: string | null = null;

/** Sets the language of the server's texts. The header is missing until the language is first set. */
export const setLocaleHeader = (code: string) => {
  locale = code;
};

/** The headers of every request. The token is sent to the app server only. */
export const commonHeaders = (path: string, token: string | null): Record<string, string> => ({
  appVersion: `${AppVersion}-${osName()}`,
  'Content-Type': 'application/json',
  ...(locale === null ? null : { appLocale: locale }),
  ...(token !== null && isOnAppServer(path) ? { [TOKEN_HEADER]: token } : null),
});

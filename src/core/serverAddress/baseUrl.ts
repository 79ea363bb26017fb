import { EnvConfig } from '@/core/config/EnvConfig';
import { parseUrl } from './parseUrl';

export const ORIG_BASE_URL = EnvConfig.API_BASE_URL;

/** The signed-in user's server. Don't keep a copy: a sign-in may change it. */
export let BASE_URL = ORIG_BASE_URL;

export const setApiBaseUrl = (url: string) => {
  if (url) {
    BASE_URL = url.replace(/\/+$/, '');
  }
};

export const resetApiBaseUrl = () => setApiBaseUrl(ORIG_BASE_URL);

const isAbsolute = (path: string) => /^[a-z][a-z\d+.-]*:/i.test(path) || path.startsWith('//');

export const absoluteUrl = (path: string) => (isAbsolute(path) ? path : `${BASE_URL}/${path}`);

/** Only requests below the server's own address may carry the session token. */
export const isOnAppServer = (path: string) => {
  if (!isAbsolute(path)) {
    return true;
  }
  const url = parseUrl(path);
  const base = parseUrl(BASE_URL);
  if (!url || !base || url.origin !== base.origin) {
    return false;
  }
  const basePath = base.pathname.replace(/\/$/, '');
  return url.pathname === basePath || url.pathname.startsWith(`${basePath}/`);
};

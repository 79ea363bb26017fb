import { EnvConfig } from '@/core/config/EnvConfig';
import { BASE_URL, ORIG_BASE_URL } from './baseUrl';
import { parseUrl } from './parseUrl';

/** An entry such as ".runvik.example" stands for every host below that domain. */
const isListed = ({ host, hostname }: URL) =>
  EnvConfig.TRUSTED_SERVER_HOSTS.some((entry) =>
    entry.startsWith('.') ? hostname.endsWith(entry) : host === entry,
  );

/**
 * Checks a server's address that came from an answer, a link or the phone's storage. Returns the address if
 * it is one of the maker's servers, and null otherwise: any other server would receive tokens and passwords.
 * Use only the returned address, since parsers disagree on texts such as
 * "https://own.example\@other.example".
 */
export const trustedServer = (address: unknown) => {
  const url = typeof address === 'string' ? parseUrl(address) : null;
  if (!url || url.username || url.password) {
    return null;
  }
  const isOwn = [ORIG_BASE_URL, BASE_URL].some((own) => parseUrl(own)?.origin === url.origin);
  return isOwn || (url.protocol === 'https:' && isListed(url))
    ? `${url.origin}${url.pathname}`.replace(/\/+$/, '')
    : null;
};

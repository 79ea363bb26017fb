import { EnvConfig } from '@/core/config/EnvConfig';
import { BASE_URL, ORIG_BASE_URL } from './baseUrl';
import { parseUrl } from './parseUrl';

/** An entry such as ".runvik.example" stands for every host below that domain. */
const isListed = ({ host, hostname }: URL) =>
  EnvConfig.TRUSTED_SERVER_HOSTS.some((entry) =>
    entry.startsWith('.') ? hostname.endsWith(entry) : host === entry,
  );

/**
 * The server that an answer, a link or the phone's storage names, or null when it is none of the maker's:
 * others would be handed tokens and passwords. Use only the returned address. Parsers disagree on texts such
 * as "https://own.example\@other.example", and this one is written the way that was checked.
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

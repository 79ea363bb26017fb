import { EnvConfig } from '@/core/config/EnvConfig';
import { ORIG_BASE_URL } from './baseUrl';
import { parseUrl } from './parseUrl';

const parentDomainOf = (host: string) => host.split('.').slice(1).join('.');

/** A parent such as "com" is everybody's; only one with a point of its own belongs to a maker. */
const isUnderSameParent = (host: string, ownHost: string) => {
  const parent = parentDomainOf(ownHost);
  return parent.includes('.') && !/^[\d.]+$/.test(ownHost) && host.endsWith(`.${parent}`);
};

/**
 * Whether an address that came with a link or an answer names one of the maker's servers: the build's own
 * host, one under the same parent domain, or one of the build's list. Others would be handed passwords.
 */
export const isTrustedServer = (address: string) => {
  const url = parseUrl(address);
  const own = parseUrl(ORIG_BASE_URL);
  if (!url || !own || url.username || url.password) {
    return false;
  }
  if (url.origin === own.origin) {
    return true;
  }
  return (
    url.protocol === 'https:' &&
    (url.hostname === own.hostname ||
      isUnderSameParent(url.hostname, own.hostname) ||
      EnvConfig.TRUSTED_SERVER_HOSTS.includes(url.host))
  );
};

import { logError } from '@/core/log';
import { credentialStore } from '@/platform/storage/credentialStore';

const SPENT_LINKS = 'SPENT_LINK';
const ANSWERED_START_LINK = 'ANSWERED_START_LINK';

/** The phone's vault takes two thousand letters. */
const MOST_KEYS = 40;

/** The key of the sign-in or the invitation that started the app. */
let startKey: string | undefined;

const spentKeys = async () => ((await credentialStore.get(SPENT_LINKS).catch(logError)) ?? '').split(' ');

/** Whether a link has done its work on this phone. */
export const hasSpent = async (key: string) => (await spentKeys()).includes(key);

/**
 * Whether the link that started the app has done its work before. Android hands it over again each time the app
 * is reopened from the recent ones. After any other start it has been tapped anew.
 */
export const isSpent = async (key: string) => {
  startKey = key;
  const isAnswered = (await credentialStore.get(ANSWERED_START_LINK).catch(logError)) === key;
  if (!isAnswered) {
    await credentialStore.remove(ANSWERED_START_LINK).catch(logError);
  }
  return isAnswered;
};

/** Remembers a key that works only once. A sign-out doesn't forget it. */
export const spendKey = async (key: string) => {
  const keys = [key, ...(await spentKeys())].slice(0, MOST_KEYS);
  await credentialStore.set(SPENT_LINKS, keys.join(' ')).catch(logError);
};

/** Says that a link was answered. Tapped anew, it may be for another player or another answer. */
export const spendLink = async (key: string) => {
  if (key === startKey) {
    await credentialStore.set(ANSWERED_START_LINK, key).catch(logError);
  }
};

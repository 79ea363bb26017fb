import { logError } from '@/core/log';
import { credentialStore } from '@/platform/storage/credentialStore';

const USED_LINKS = 'SPENT_LINK';
const ANSWERED_START_LINK = 'ANSWERED_START_LINK';

/** The phone's credential store can hold about 2000 characters in each entry. */
const MAX_KEYS = 40;

/** The key of the sign-in or the invitation that started the app. */
let startKey: string | undefined;

const usedKeys = async () => ((await credentialStore.get(USED_LINKS).catch(logError)) ?? '').split(' ');

/** Whether a key that works only once was already used on this phone. */
export const isLinkUsed = async (key: string) => (await usedKeys()).includes(key);

/**
 * Whether the link that started the app was answered before. Android delivers an old link again when the app is
 * reopened from the list of recent apps. If the app was started in another way since, the user has tapped the link
 * again.
 */
export const isStartLinkAnswered = async (key: string) => {
  startKey = key;
  const isAnswered = (await credentialStore.get(ANSWERED_START_LINK).catch(logError)) === key;
  if (!isAnswered) {
    await credentialStore.remove(ANSWERED_START_LINK).catch(logError);
  }
  return isAnswered;
};

/** Remembers a key that works only once. A sign-out doesn't forget it. */
export const markLinkUsed = async (key: string) => {
  const keys = [key, ...(await usedKeys())].slice(0, MAX_KEYS);
  await credentialStore.set(USED_LINKS, keys.join(' ')).catch(logError);
};

/**
 * Remembers that the link that started the app was answered. If the user taps it again later, it still opens: it
 * may be for another player or another answer.
 */
export const markLinkAnswered = async (key: string) => {
  if (key === startKey) {
    await credentialStore.set(ANSWERED_START_LINK, key).catch(logError);
  }
};

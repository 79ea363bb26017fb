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
 * Remembers the key of the link that started the app, or an empty text if it was started without one. Resolves to
 * true if the link was answered before: Android delivers an old link again when the user reopens the app from the
 * list of recent apps. If the app was started in another way in between, the user has tapped the link again, so it
 * counts as new.
 */
export const registerStartLink = async (key: string) => {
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
 * Remembers that the link that started the app was answered; for any other link, this does nothing. If the
 * user taps the link again later, it still opens: they may want to sign in as another player, or to answer an
 * invitation differently.
 */
export const markStartLinkAnswered = async (key: string) => {
  if (key === startKey) {
    await credentialStore.set(ANSWERED_START_LINK, key).catch(logError);
  }
};

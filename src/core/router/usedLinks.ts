import { logError } from '@/core/log';
import { credentialStore } from '@/platform/storage/credentialStore';

/*
 * The key in a sign-in link works only once. This file remembers the keys that were used on this phone, and whether
 * the sign-in or invitation that started the app was answered: Android delivers an old link again when the user
 * reopens the app from the list of recent apps.
 */

const USED_LINKS = 'SPENT_LINK';
const ANSWERED_START_LINK = 'ANSWERED_START_LINK';

/** The phone's credential store can hold about 2000 characters in each entry. */
const MAX_KEYS = 40;

/** The key of the sign-in or the invitation that started the app. */
let startKey: string | undefined;

const usedKeys = async () => ((await credentialStore.get(USED_LINKS).catch(logError)) ?? '').split(' ');

export const isLinkUsed = async (key: string) => (await usedKeys()).includes(key);

/**
 * Call this with the key of the link that started the app, or with an empty text if it was started without one.
 * Resolves to true if this link was answered before.
 */
export const registerStartLink = async (key: string) => {
  startKey = key;
  const isAnswered = (await credentialStore.get(ANSWERED_START_LINK).catch(logError)) === key;
  if (!isAnswered) {
    // If the answered link starts the app again later, the user must have tapped it again, so it will count as new.
    await credentialStore.remove(ANSWERED_START_LINK).catch(logError);
  }
  return isAnswered;
};

/** A sign-out doesn't forget the key. */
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

import { CacheExpireInDays, TargetServer } from '@/core/config/AppConfig';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import { credentialStore } from '@/platform/storage/credentialStore';
import { keyValueStore } from '@/platform/storage/keyValueStore';

export const USER_DATA_KEY = 'USER_DATA_KEY';
export const USER_LANGUAGE_KEY = 'USER_LANGUAGE_KEY';
export const PLAYER_AVATAR_KEY = 'PLAYER_AVATAR_KEY';
export const TIME_IN_APP_MILLISECONDS = 'TIME_IN_APP_MILLISECONDS';
export const RUNVIK_API_SERVER_CACHE = `RUNVIK_API_SERVER_${TargetServer}`;

/** Entries of the credential store that go with the stored data. */
export const DEMO_ORIG_AUTH_CACHE = 'DEMO_ORIG_AUTH_CACHE';
export const RESET_PASSWORD_STORED = 'resetPasswordStored';

export const storeData = async (key: string, value: unknown) => {
  try {
    await keyValueStore.set(key, JSON.stringify(value));
    return true;
  } catch (error) {
    logError(error);
    return false;
  }
};

const parsed = (text: string | null): unknown => {
  try {
    return text === null ? null : JSON.parse(text);
  } catch {
    return null;
  }
};

/** Null also for a damaged value, and for the values that count as nothing. */
export const retrieveData = async (key: string): Promise<unknown> => {
  try {
    return parsed(await keyValueStore.get(key)) || null;
  } catch (error) {
    logError(error);
    return null;
  }
};

export const removeAsyncKey = (key: string) => keyValueStore.remove([key]).catch(logError);

export const asyncRemoveKeys = (keys: readonly string[]) => {
  if (keys.length > 0) {
    keyValueStore.remove(keys).catch(logError);
  }
};

/** When a stored answer was stored; null for all other values. */
const dateAddedOf = (text: string | null) => {
  const value = parsed(text);
  return isRecord(value) && typeof value.dateAdded === 'number' ? value.dateAdded : null;
};

const removeAnswers = async (isDue: (dateAdded: number) => boolean) => {
  const entries = await keyValueStore.entries();
  const due = entries.filter(([, text]) => {
    const dateAdded = dateAddedOf(text);
    return dateAdded !== null && dateAdded !== 0 && isDue(dateAdded);
  });
  if (due.length > 0) {
    await keyValueStore.remove(due.map(([key]) => key));
  }
};

const expiryOf = (dateAdded: number) => {
  const expiry = new Date(dateAdded);
  expiry.setDate(expiry.getDate() + CacheExpireInDays);
  return expiry.getTime();
};

export const asyncRemoveOldKeys = () => {
  const now = Date.now();
  removeAnswers((dateAdded) => now > expiryOf(dateAdded)).catch(logError);
};

export const removeStoredAnswers = () => removeAnswers(() => true).catch(logError);

/** The session token is no part of this: who signs out removes it by itself. */
export const clearKeyValueStore = async () => {
  await Promise.all(
    [
      keyValueStore.clear(),
      credentialStore.remove(DEMO_ORIG_AUTH_CACHE),
      credentialStore.remove(RESET_PASSWORD_STORED),
    ].map((step) => step.catch(logError)),
  );
};

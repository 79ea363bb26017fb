import * as v from 'valibot';
import { CacheExpireInDays, TargetServer } from '@/core/config/AppConfig';
import { logError } from '@/core/log';
import { credentialStore } from '@/platform/storage/credentialStore';
import { isStoreFull } from '@/platform/storage/isStoreFull';
import { keyValueStore } from '@/platform/storage/keyValueStore';

export const USER_DATA_KEY = 'USER_DATA_KEY';
export const USER_LANGUAGE_KEY = 'USER_LANGUAGE_KEY';
export const PLAYER_AVATAR_KEY = 'PLAYER_AVATAR_KEY';
export const PICTURE_PURPOSE = 'PICTURE_PURPOSE';
export const INVITATION_KEY = 'KEPT_INVITATION';
export const TIME_IN_APP_MILLISECONDS = 'TIME_IN_APP_MILLISECONDS';
export const RUNVIK_API_SERVER_CACHE = `RUNVIK_API_SERVER_${TargetServer}`;

/** Entries of the credential store that are deleted together with the stored data. */
export const DEMO_ORIG_AUTH_CACHE = 'DEMO_ORIG_AUTH_CACHE';
export const RESET_PASSWORD_STORED = 'resetPasswordStored';

const parsed = (text: string | null): unknown => {
  try {
    return text === null ? null : JSON.parse(text);
  } catch {
    return null;
  }
};

/** Reads a stored value. Null if there is none, and also for a damaged value, 0, false or an empty text. */
export const retrieveData = async (key: string): Promise<unknown> => {
  try {
    return parsed(await keyValueStore.get(key)) || null;
  } catch (error) {
    logError(error);
    return null;
  }
};

export const removeAsyncKey = (key: string) => keyValueStore.remove([key]).catch(logError);

/** Marks the keys of the demo's data, which is stored beside the data of the player's own account. */
const DEMO_PREFIX = 'VISIT ';

let isDemoVisit = false;

/** The key under which the user's record, or the server's answer to a path, is stored. */
export const answerKey = (path: string) => (isDemoVisit ? DEMO_PREFIX + path : path);

const removeWhere = async (isUnwanted: (key: string) => boolean) => {
  const unwanted = (await keyValueStore.keys()).filter(isUnwanted);
  if (unwanted.length > 0) {
    await keyValueStore.remove(unwanted);
  }
};

/** Matches the keys of answers about one day or, with "/next", about all days from one on. In Unix seconds. */
const ABOUT_DAY = /^(?:VISIT )?daycards\/[^/]+\/(\d+)(\/next)?$/;

/** Matches the keys of answers about the days between two times, in Unix seconds. */
const ABOUT_PERIOD = /^(?:VISIT )?calendar\/[^/]+\/(\d+)\/(\d+)$/;

/** The time that an answer is about, or undefined if it is not about days. */
const periodOf = (key: string) => {
  const [, day, next] = ABOUT_DAY.exec(key) ?? [];
  if (day) {
    const startMs = Number(day) * 1000;
    return { startMs, endMs: next ? Number.POSITIVE_INFINITY : startMs + 1 };
  }
  const [, start, end] = ABOUT_PERIOD.exec(key) ?? [];
  return start && end ? { startMs: Number(start) * 1000, endMs: Number(end) * 1000 } : undefined;
};

/** Deletes the stored answers about any time from `fromMs` until just before `toMs`. */
export const removeStoredDays = (fromMs: number, toMs = Number.POSITIVE_INFINITY) =>
  removeWhere((key) => {
    const period = periodOf(key);
    return period !== undefined && period.startMs < toMs && period.endMs > fromMs;
  }).catch(logError);

/** Matches the keys of answers about one session. A player's id may stand before the session's. */
const ABOUT_SESSION = /^(?:VISIT )?(?:session|procompare)\/(?:\d+\/(?=\d+\/cards$))?(\d+)(?![^/?])/;

export const removeStoredSession = (sessionId: number) =>
  removeWhere((key) => ABOUT_SESSION.exec(key)?.[1] === String(sessionId)).catch(logError);

/** Stored server answers, which may be deleted to make room. */
const StoredAnswer = v.object({ dateAdded: v.pipe(v.number(), v.minValue(1)) });

interface DatedKey {
  key: string;
  dateAdded: number;
}

const storedAnswers = async (): Promise<DatedKey[]> => {
  const entries = await keyValueStore.entries();
  return entries.flatMap(([key, text]) => {
    const answer = parsed(text);
    return v.is(StoredAnswer, answer) ? { key, dateAdded: answer.dateAdded } : [];
  });
};

const removeAnswers = async (answers: readonly DatedKey[]) => {
  if (answers.length > 0) {
    await keyValueStore.remove(answers.map(({ key }) => key));
  }
};

/** Removes the older half of the stored answers. Resolves to false when there are none. */
const makeRoom = async () => {
  const answers = (await storedAnswers()).sort((a, b) => a.dateAdded - b.dateAdded);
  await removeAnswers(answers.slice(0, Math.ceil(answers.length / 2)));
  return answers.length > 0;
};

let makingRoom: Promise<boolean> | undefined;

/** Concurrent writes to a full store make room only once. */
const makeRoomOnce = () => {
  makingRoom ??= makeRoom().finally(() => {
    makingRoom = undefined;
  });
  return makingRoom;
};

const write = async (key: string, text: string): Promise<void> => {
  try {
    await keyValueStore.set(key, text);
  } catch (error) {
    if (!isStoreFull(error) || !(await makeRoomOnce())) {
      throw error;
    }
    await write(key, text);
  }
};

/** Android can't read back a row of 2 MB. The limit is lower, since many letters take more than one byte. */
const MAX_CHARACTERS = 1_000_000;

/**
 * When the store is full, the oldest server answers are deleted. A value that is too large is not stored, and the
 * older one under its key is deleted.
 */
export const storeData = async (key: string, value: unknown) => {
  try {
    const text = JSON.stringify(value);
    if (text.length > MAX_CHARACTERS) {
      await keyValueStore.remove([key]);
      return false;
    }
    await write(key, text);
    return true;
  } catch (error) {
    logError(error);
    return false;
  }
};

const expiryOf = (dateAdded: number) => {
  const expiry = new Date(dateAdded);
  expiry.setDate(expiry.getDate() + CacheExpireInDays);
  return expiry.getTime();
};

/** Deletes the server answers that were stored too long ago. */
export const asyncRemoveOldKeys = () => {
  const now = Date.now();
  storedAnswers()
    .then((answers) => removeAnswers(answers.filter(({ dateAdded }) => now > expiryOf(dateAdded))))
    .catch(logError);
};

export const removeStoredAnswers = () => storedAnswers().then(removeAnswers).catch(logError);

/**
 * Matches the keys of changes that a user made without a network. A sign-out keeps them, and they are sent after
 * the same user's next sign-in.
 */
const UNSENT = /^(?:UNSENT_WORKOUTS|ANSWERED)_([^_]+)/;

/** Call this when an account is deleted. */
export const removeUnsentData = (userId: number) =>
  removeWhere((key) => UNSENT.exec(key)?.[1] === String(userId)).catch(logError);

/** While the player looks at the demo, its data is stored separately. It is deleted when they leave the demo. */
export const setVisitingDemo = async (isVisitingDemo: boolean) => {
  const hasEnded = isDemoVisit && !isVisitingDemo;
  isDemoVisit = isVisitingDemo;
  if (hasEnded) {
    await removeWhere((key) => key.startsWith(DEMO_PREFIX)).catch(logError);
  }
};

const isKept = (key: string) => [USER_LANGUAGE_KEY, INVITATION_KEY].includes(key) || UNSENT.test(key);

/**
 * Deletes everything except the session token (the sign-out removes it separately), changes that must still be
 * sent, the language chosen on this phone, and an invitation that waits for the next user.
 */
export const clearKeyValueStore = async () => {
  await Promise.all(
    [
      // If the keys can't be listed, the whole store is emptied, so that the next user finds nothing in it.
      removeWhere((key) => !isKept(key)).catch(keyValueStore.clear),
      credentialStore.remove(DEMO_ORIG_AUTH_CACHE),
      credentialStore.remove(RESET_PASSWORD_STORED),
    ].map((step) => step.catch(logError)),
  );
};

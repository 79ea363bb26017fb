import * as v from 'valibot';
import { parseData } from '@/core/data/parseData';
import { maybe, numeric } from '@/core/data/schemas';
import { logError } from '@/core/log';
import { ORIG_BASE_URL } from '@/core/serverAddress/baseUrl';
import { moveToServer } from '@/core/serverAddress/serverRouting';
import { trustedServer } from '@/core/serverAddress/trustedServer';
import { currentSession, userIdOf } from '@/core/session/session';
import {
  DEMO_ORIG_AUTH_CACHE,
  PLAYER_AVATAR_KEY,
  RUNVIK_API_SERVER_CACHE,
  removeAsyncKey,
  removeStoredAnswers,
  retrieveData,
  setVisitingDemo,
  storeData,
  USER_DATA_KEY,
} from '@/core/storage/keyValueStorage';
import type { ChangeSession } from '@/core/store/AppThunk';
import { cloudTokenStore } from '@/platform/storage/cloudTokenStore';
import { credentialStore } from '@/platform/storage/credentialStore';

/** The storage key for the id of the user who owns the stored data, so that no other player is shown that data. */
const STORED_DATA_OWNER = 'STORED_ANSWERS_OWNER';

const StoredUser = v.object({ userId: numeric });

/** The id of the user whose data is on the phone, even if their session ended without a sign-out. */
export const getStoredDataOwner = async () => {
  const owner = await retrieveData(STORED_DATA_OWNER);
  if (typeof owner === 'string') {
    return owner;
  }
  // Earlier versions of the app stored only the user's record.
  const user = await retrieveData(USER_DATA_KEY);
  return v.is(StoredUser, user) ? String(user.userId) : null;
};

/** Whether `userId` is the demo's user, while the player's own account waits to be resumed. */
export const isVisitingDemo = async (userId: string) => {
  const own = await getPreDemoAuth();
  return own !== null && userIdOf(own.sessionToken) !== userId;
};

/** Makes this user the owner of the stored data and deletes the last owner's, except during a visit to the demo. */
const claimStoredData = async (userId: string) => {
  const isDemoVisit = await isVisitingDemo(userId);
  await setVisitingDemo(isDemoVisit);
  if (isDemoVisit) {
    return;
  }
  const owner = await getStoredDataOwner();
  if (owner === userId) {
    return;
  }
  if (owner !== null) {
    await removeStoredAnswers();
    await removeAsyncKey(PLAYER_AVATAR_KEY);
  }
  await storeData(STORED_DATA_OWNER, userId);
};

/**
 * The stored session token itself, not a key. Null if there is none. It is stored under the address of the build's
 * own server, even if the account is on another server.
 */
export const getTokenKey = () => credentialStore.get(ORIG_BASE_URL).catch(() => null);

/** The token of the signed-in user or, while the app starts, of the user who will be signed in. */
export const getSessionToken = async () => currentSession().token ?? (await getTokenKey());

/**
 * Uses a token from now on and stores it for the next start. If storing fails, it still works for this run. An empty
 * token changes nothing.
 */
export const setAuthToken = async (token: string, changeSession: ChangeSession) => {
  if (!token) {
    return;
  }
  changeSession(token);
  await claimStoredData(userIdOf(token));
  try {
    await credentialStore.set(ORIG_BASE_URL, token);
    cloudTokenStore.setAuthToken(token);
  } catch (error) {
    logError(error);
  }
};

/**
 * Clears the token and ends the session. Rejects if the credential store fails, but clears everything else first.
 */
export const clearAuthToken = async (changeSession: ChangeSession) => {
  changeSession(null);
  await removeAsyncKey(RUNVIK_API_SERVER_CACHE);
  cloudTokenStore.setAuthToken(null);
  await credentialStore.remove(ORIG_BASE_URL);
};

/** The account that the user left for the demo. */
const PreDemoAuth = v.object({
  sessionToken: v.string(),
  /** Undefined when the account is on the build's own server. */
  apiBaseUrl: maybe(v.string()),
});

export const storePreDemoAuth = async (sessionToken: string) => {
  const apiBaseUrl = await retrieveData(RUNVIK_API_SERVER_CACHE);
  return credentialStore.set(DEMO_ORIG_AUTH_CACHE, JSON.stringify({ sessionToken, apiBaseUrl })).then(
    () => true,
    () => false,
  );
};

export const getPreDemoAuth = async () => {
  try {
    const stored = await credentialStore.get(DEMO_ORIG_AUTH_CACHE);
    const own = stored ? parseData(PreDemoAuth, JSON.parse(stored)) : undefined;
    return own
      ? { sessionToken: own.sessionToken, server: trustedServer(own.apiBaseUrl) ?? ORIG_BASE_URL }
      : null;
  } catch {
    return null;
  }
};

/** Resumes the account that was left for the demo. Resolves to true when there is one. */
export const restoreOwnAccount = async (changeSession: ChangeSession) => {
  const own = await getPreDemoAuth();
  if (own) {
    await moveToServer(own.server);
    await setAuthToken(own.sessionToken, changeSession);
  }
  return own !== null;
};

/**
 * Resumes the session of the last run. Resolves to true when there is one. If there is no token but an account that
 * was left for the demo, the app was closed while it entered or left the demo.
 */
export const restoreAuthToken = async (changeSession: ChangeSession) => {
  try {
    const token = (await credentialStore.get(ORIG_BASE_URL)) || (await cloudTokenStore.getAuthToken());
    if (!token) {
      return await restoreOwnAccount(changeSession);
    }
    await setAuthToken(token, changeSession);
    return true;
  } catch {
    return false;
  }
};

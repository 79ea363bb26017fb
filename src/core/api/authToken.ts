import * as v from 'valibot';
import { check } from '@/core/data/check';
import { flag, maybe } from '@/core/data/readers';
import { logError } from '@/core/log';
import { ORIG_BASE_URL } from '@/core/serverAddress/baseUrl';
import { userIdOf } from '@/core/session/session';
import {
  DEMO_ORIG_AUTH_CACHE,
  RUNVIK_API_SERVER_CACHE,
  removeAsyncKey,
  removeStoredAnswers,
  retrieveData,
  setVisiting,
  storeData,
} from '@/core/storage/keyValueStorage';
import type { ChangeSession } from '@/core/store/AppThunk';
import { cloudTokenStore } from '@/platform/storage/cloudTokenStore';
import { credentialStore } from '@/platform/storage/credentialStore';

/** The key that names the owner of the stored data, so that no other player is shown it. */
const STORE_OWNER = 'STORED_ANSWERS_OWNER';

/** The id of the user whose data is on the phone, even if their session ended without a sign-out. */
export const getStoreOwner = async () => {
  const owner = await retrieveData(STORE_OWNER);
  return typeof owner === 'string' ? owner : null;
};

/** The player looks at the demo, and their own account waits for them. */
const isVisiting = async (userId: string) => {
  const own = await getPreDemoAuth();
  return own !== null && userIdOf(own.sessionToken) !== userId;
};

const claimStoredAnswers = async (userId: string) => {
  const isVisit = await isVisiting(userId);
  await setVisiting(isVisit);
  if (isVisit) {
    return;
  }
  const owner = await getStoreOwner();
  if (owner === userId) {
    return;
  }
  if (owner !== null) {
    await removeStoredAnswers();
  }
  await storeData(STORE_OWNER, userId);
};

/** The stored session token, or null. */
export const getTokenKey = () => credentialStore.get(ORIG_BASE_URL).catch(() => null);

/** Uses a token from now on and stores it for the next start. If storing fails, it still works for this run. */
export const setAuthToken = async (token: string, changeSession: ChangeSession) => {
  if (!token) {
    return;
  }
  changeSession(token);
  await claimStoredAnswers(userIdOf(token));
  try {
    await credentialStore.set(ORIG_BASE_URL, token);
    cloudTokenStore.setAuthToken(token);
  } catch (error) {
    logError(error);
  }
};

/** Fails when the credential store fails, after everything else has been cleared. */
export const clearAuthToken = async (changeSession: ChangeSession) => {
  changeSession(null);
  await removeAsyncKey(RUNVIK_API_SERVER_CACHE);
  cloudTokenStore.setAuthToken(null);
  await credentialStore.remove(ORIG_BASE_URL);
};

/** Resumes the session of the last run. Resolves to true when there is one. */
export const restoreAuthToken = async (changeSession: ChangeSession) => {
  try {
    const token = (await credentialStore.get(ORIG_BASE_URL)) || (await cloudTokenStore.getAuthToken());
    await setAuthToken(token ?? '', changeSession);
    return Boolean(token);
  } catch {
    return false;
  }
};

/** The account that the user left for the demo. */
const PreDemoAuth = v.object({
  sessionToken: v.string(),
  /** Missing when it was the build's own server. */
  apiBaseUrl: maybe(v.string()),
  /* How that session began. */
  isSocialSignIn: flag,
  isMagicSignIn: flag,
});
export type PreDemoAuth = v.InferOutput<typeof PreDemoAuth>;

export const storePreDemoAuth = async (auth: Omit<PreDemoAuth, 'apiBaseUrl'>) => {
  const apiBaseUrl = await retrieveData(RUNVIK_API_SERVER_CACHE);
  return credentialStore.set(DEMO_ORIG_AUTH_CACHE, JSON.stringify({ ...auth, apiBaseUrl })).then(
    () => true,
    () => false,
  );
};

export const getPreDemoAuth = async (): Promise<PreDemoAuth | null> => {
  try {
    const stored = await credentialStore.get(DEMO_ORIG_AUTH_CACHE);
    return (stored && check(PreDemoAuth, JSON.parse(stored))) || null;
  } catch {
    return null;
  }
};

import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import { ORIG_BASE_URL } from '@/core/serverAddress/baseUrl';
import { userIdOf } from '@/core/session/session';
import {
  DEMO_ORIG_AUTH_CACHE,
  RUNVIK_API_SERVER_CACHE,
  removeAsyncKey,
  removeStoredAnswers,
  retrieveData,
  storeData,
} from '@/core/storage/keyValueStorage';
import type { ChangeSession } from '@/core/store/AppThunk';
import { cloudTokenStore } from '@/platform/storage/cloudTokenStore';
import { credentialStore } from '@/platform/storage/credentialStore';

/** Whose answers lie in the store, so that nobody is shown another player's. */
const STORED_ANSWERS_OWNER = 'STORED_ANSWERS_OWNER';

const claimStoredAnswers = async (userId: string) => {
  const owner = await retrieveData(STORED_ANSWERS_OWNER);
  if (owner === userId) {
    return;
  }
  if (owner !== null) {
    await removeStoredAnswers();
  }
  await storeData(STORED_ANSWERS_OWNER, userId);
};

/** The stored session token, or null. */
export const getTokenKey = () => credentialStore.get(ORIG_BASE_URL).catch(() => null);

/** Puts a token in force and keeps it for the next start; when that fails it still serves for this run. */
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

/** Fails when the credential store does, after everything else is cleared. */
export const clearAuthToken = async (changeSession: ChangeSession) => {
  changeSession(null);
  await removeAsyncKey(RUNVIK_API_SERVER_CACHE);
  cloudTokenStore.setAuthToken(null);
  await credentialStore.remove(ORIG_BASE_URL);
};

/** Takes up the session of the last run. Answers whether there is one. */
export const restoreAuthToken = async (changeSession: ChangeSession) => {
  try {
    const token = (await credentialStore.get(ORIG_BASE_URL)) || (await cloudTokenStore.getAuthToken());
    await setAuthToken(token ?? '', changeSession);
    return Boolean(token);
  } catch {
    return false;
  }
};

/** The account that a user left to look at the demo. */
export interface PreDemoAuth {
  sessionToken: string;
  /** Null when the routing service had named no server. */
  apiBaseUrl: string | null;
}

export const storePreDemoAuth = async (sessionToken: string) => {
  const apiBaseUrl = await retrieveData(RUNVIK_API_SERVER_CACHE);
  const auth: PreDemoAuth = { sessionToken, apiBaseUrl: typeof apiBaseUrl === 'string' ? apiBaseUrl : null };
  return credentialStore.set(DEMO_ORIG_AUTH_CACHE, JSON.stringify(auth)).then(
    () => true,
    () => false,
  );
};

const isPreDemoAuth = (value: unknown): value is PreDemoAuth =>
  isRecord(value) && typeof value.sessionToken === 'string';

export const getPreDemoAuth = async (): Promise<PreDemoAuth | null> => {
  try {
    const auth: unknown = JSON.parse((await credentialStore.get(DEMO_ORIG_AUTH_CACHE)) ?? 'null');
    return isPreDemoAuth(auth) ? auth : null;
  } catch {
    return null;
  }
};

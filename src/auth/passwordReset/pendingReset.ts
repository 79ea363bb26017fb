import { RESET_PASSWORD_STORED } from '@/auth/signIn/loginSlice';
import { isRecord } from '@/core/isRecord';
import { RESET_PASSWORD_STORED as STORE_KEY } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { credentialStore } from '@/platform/storage/credentialStore';
import type { StoredResetToken } from './StoredResetToken';

export const storeResetToken = (reset: StoredResetToken) =>
  credentialStore.set(STORE_KEY, JSON.stringify(reset));

export const clearStoredResetToken = () => credentialStore.remove(STORE_KEY);

const isStoredResetToken = (value: unknown): value is StoredResetToken =>
  isRecord(value) &&
  typeof value.token === 'string' &&
  typeof value.timestamp === 'number' &&
  typeof value.userServerEndpoint === 'string';

/** Takes up the password reset that was pending when the app last ended. */
export const checkForResetToken = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const stored: unknown = JSON.parse((await credentialStore.get(STORE_KEY)) ?? 'null');
    if (isStoredResetToken(stored)) {
      dispatch(RESET_PASSWORD_STORED(stored));
    }
  } catch {
    // What cannot be read is no pending reset.
  }
};

import { RESET_PASSWORD_STORED } from '@/auth/signIn/loginSlice';
import { check } from '@/core/data/check';
import { RESET_PASSWORD_STORED as STORE_KEY } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { credentialStore } from '@/platform/storage/credentialStore';
import { StoredResetToken } from './ResetToken';

export const storeResetToken = (reset: StoredResetToken) =>
  credentialStore.set(STORE_KEY, JSON.stringify(reset));

export const clearStoredResetToken = () => credentialStore.remove(STORE_KEY);

/** Restores a password reset that was pending when the app was closed. */
export const checkForResetToken = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const stored = await credentialStore.get(STORE_KEY);
    const reset = stored && check(StoredResetToken, JSON.parse(stored));
    if (reset) {
      dispatch(RESET_PASSWORD_STORED(reset));
    }
  } catch {
    // An unreadable entry counts as no pending reset.
  }
};

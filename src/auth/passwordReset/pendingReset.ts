import { RESET_PASSWORD_STORED } from '@/auth/signIn/loginSlice';
import { typeEmail } from '@/auth/signIn/signInForms';
import { submittedValues } from '@/common/forms/formValues';
import { parseData } from '@/core/data/parseData';
import { router } from '@/core/router/router';
import { RESET_PASSWORD_STORED as STORE_KEY } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { credentialStore } from '@/platform/storage/credentialStore';
import { StoredResetToken } from './ResetToken';

export const storeResetToken = (reset: StoredResetToken) =>
  credentialStore.set(STORE_KEY, JSON.stringify(reset));

export const clearStoredResetToken = () => credentialStore.remove(STORE_KEY);

/** Restores a password reset that was pending when the app was closed, and resolves to it. */
export const checkForResetToken = (): AppThunk<Promise<StoredResetToken | undefined>> => async (dispatch) => {
  try {
    const stored = await credentialStore.get(STORE_KEY);
    const reset = stored ? parseData(StoredResetToken, JSON.parse(stored)) : undefined;
    if (reset) {
      dispatch(RESET_PASSWORD_STORED(reset));
    }
    return reset;
  } catch {
    // An unreadable entry counts as no pending reset.
    return undefined;
  }
};

/** Opens the screen that mails a code and, if an earlier code is still valid, the screen for entering it on top. */
export const openPasswordReset = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const reset = await dispatch(checkForResetToken());
  const { email = '' } = submittedValues(getState(), 'requestPasswordReset');
  router.open('requestPasswordResetScreen');
  if (reset?.email && ['', reset.email].includes(email) && reset.timestamp * 1000 > Date.now()) {
    dispatch(typeEmail(reset.email));
    router.open('forgotPasswordScreen');
  }
};

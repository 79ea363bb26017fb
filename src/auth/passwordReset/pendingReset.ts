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

/** Puts a password reset that was pending when the app was closed back into the state, and resolves to it. */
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
  const { email: typedEmail } = submittedValues(getState(), 'requestPasswordReset');
  router.open('requestPasswordResetScreen');

  if (!reset?.email) return;
  const isForSameEmail = !typedEmail || typedEmail === reset.email;
  const isCodeValid = reset.timestamp * 1000 > Date.now();
  if (isForSameEmail && isCodeValid) {
    dispatch(typeEmail(reset.email));
    router.open('forgotPasswordScreen');
  }
};

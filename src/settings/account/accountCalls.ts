import type { FormValues } from '@/common/forms/Forms';
import { CHANGE_EMAIL, CHANGE_PASSWORD, CREATE_PASSWORD } from '@/core/api/endpoints';
import { failureOf } from '@/core/api/RequestFailure';
import { sendChange } from '@/core/api/sendChange';
import { isEmailInUse } from '@/core/api/serverErrors';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { SET_USER_DATA, UPDATE_EMAIL } from '@/core/user/userDataSlice';

declare module '@/common/forms/Forms' {
  interface Forms {
    changeEmail: { newEmail: string };
    changePassword: { currentPassword: string; password: string; passwordConfirm: string };
  }
}

/* Each of these resolves to true once the server has the change. */

export const submitChangeEmail =
  ({ newEmail = '' }: FormValues<'changeEmail'>): AppThunk<Promise<boolean | 'emailInUse'>> =>
  async (dispatch, _getState, { api }) => {
    try {
      await api.post(CHANGE_EMAIL, { newEmail });
    } catch (error) {
      logError(error);
      return isEmailInUse(failureOf(error)) && 'emailInUse';
    }
    dispatch(UPDATE_EMAIL(newEmail));
    return true;
  };

type NewPassword = FormValues<'changePassword'>;

const twice = ({ password, passwordConfirm }: NewPassword) => ({
  newPassword: password,
  newPassword_confirmation: passwordConfirm,
});

export const submitChangePassword = ({ currentPassword, ...values }: NewPassword) =>
  sendChange((api) => api.put(CHANGE_PASSWORD, { currentPassword, ...twice(values) }));

/** For users who signed in by a mailed link and may never have had a password. From now on they have one. */
export const submitCreatePassword =
  (values: NewPassword): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isCreated = await dispatch(sendChange((api) => api.put(CREATE_PASSWORD, twice(values))));
    if (isCreated) {
      dispatch(SET_USER_DATA({ isMagicSignIn: false }));
    }
    return isCreated;
  };

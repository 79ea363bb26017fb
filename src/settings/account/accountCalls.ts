import { rememberUser } from '@/auth/session/rememberUser';
import type { FormValues } from '@/common/forms/Forms';
import { CHANGE_EMAIL, CHANGE_PASSWORD, CREATE_PASSWORD } from '@/core/api/endpoints';
import { sendChange } from '@/core/api/sendChange';
import type { AppThunk } from '@/core/store/AppThunk';
import { UPDATE_EMAIL } from '@/core/user/userDataSlice';

declare module '@/common/forms/Forms' {
  interface Forms {
    changeEmail: { newEmail: string };
    changePassword: { currentPassword: string; password: string; passwordConfirm: string };
  }
}

/** Each of these resolves to true once the server has the change. */

export const submitChangeEmail =
  ({ newEmail = '' }: FormValues<'changeEmail'>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isChanged = await dispatch(sendChange((api) => api.post(CHANGE_EMAIL, { newEmail })));
    if (isChanged) {
      dispatch(UPDATE_EMAIL(newEmail));
      dispatch(rememberUser());
    }
    return isChanged;
  };

type NewPassword = FormValues<'changePassword'>;

const twice = ({ password, passwordConfirm }: NewPassword) => ({
  newPassword: password,
  newPassword_confirmation: passwordConfirm,
});

export const submitChangePassword = ({ currentPassword, ...values }: NewPassword) =>
  sendChange((api) => api.put(CHANGE_PASSWORD, { currentPassword, ...twice(values) }));

/** For users who signed in by a mailed link and may never have had a password. */
export const submitCreatePassword = (values: NewPassword) =>
  sendChange((api) => api.put(CREATE_PASSWORD, twice(values)));

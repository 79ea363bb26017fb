import { sendPassword } from '@/auth/signIn/sendPassword';
import type { FormValues } from '@/common/forms/Forms';
import type { Api } from '@/core/api/Api';
import { failureOf } from '@/core/api/answers/RequestFailure';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { isEmailInUse } from '@/core/api/answers/serverErrors';
import { createOnce, LOOK_UP_OPTIONS } from '@/core/api/changes/createOnce';
import { sendChange } from '@/core/api/changes/sendChange';
import { CHANGE_EMAIL, CHANGE_PASSWORD, CREATE_PASSWORD, GET_PROFILE } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { SET_USER_DATA, UPDATE_EMAIL } from '@/core/user/userDataSlice';
import { ProfileAnswer } from '@/profile/ProfileAnswer';

declare module '@/common/forms/Forms' {
  interface Forms {
    changeEmail: { newEmail: string };
    changePassword: { currentPassword: string; password: string; passwordConfirm: string };
  }
}

/* Each function below resolves to true once the server has saved the change. */

/** Resolves to "emailInUse" if another account has this address. */
export const submitChangeEmail =
  ({ newEmail = '' }: FormValues<'changeEmail'>): AppThunk<Promise<boolean | 'emailInUse'>> =>
  async (dispatch, getState) => {
    const path = GET_PROFILE({ playerId: getState().userData.playerId ?? 0 });
    let isEmailTaken = false;
    const change = (api: Api) =>
      // If the first answer gets lost, a second request would be refused, because the address is already the
      // user's.
      createOnce({
        key: `${CHANGE_EMAIL} ${newEmail}`,
        create: () => api.post(CHANGE_EMAIL, { newEmail }),
        findCreated: async () => {
          const profile = readAnswer(ProfileAnswer, await api.direct.get(path, LOOK_UP_OPTIONS));
          return profile.email?.toLowerCase() === newEmail.toLowerCase() ? profile : undefined;
        },
      }).catch((error: unknown) => {
        isEmailTaken = isEmailInUse(failureOf(error));
        throw error;
      });
    const isChanged = await dispatch(sendChange(change, UPDATE_EMAIL(newEmail), { subject: 'profile' }));
    return !isChanged && isEmailTaken ? 'emailInUse' : isChanged;
  };

type NewPassword = FormValues<'changePassword'>;

const passwordFields = ({ password, passwordConfirm }: NewPassword) => ({
  newPassword: password,
  newPassword_confirmation: passwordConfirm,
});

export const submitChangePassword =
  ({ currentPassword, ...values }: NewPassword): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { email } = getState().userData;
    const change = (api: Api) =>
      api.put(CHANGE_PASSWORD, { currentPassword, ...passwordFields(values) }, { retryPolicy: 'fail' });
    return dispatch(sendChange((api) => sendPassword(email ?? '', values.password ?? '', () => change(api))));
  };

/** For users who signed in by a mailed link and may never have had a password. */
export const submitCreatePassword = (values: NewPassword) =>
  sendChange(
    (api) => api.put(CREATE_PASSWORD, passwordFields(values)),
    SET_USER_DATA({ isMagicSignIn: false }),
  );

import { askForSessionOf } from '@/auth/signIn/askForSession';
import type { FormValues } from '@/common/forms/Forms';
import type { Api } from '@/core/api/Api';
import { failureOf, isRefused, isUnanswered } from '@/core/api/answers/RequestFailure';
import { isEmailInUse } from '@/core/api/answers/serverErrors';
import { sendChange } from '@/core/api/changes/sendChange';
import { untilAnswered } from '@/core/api/changes/untilAnswered';
import { AUTH_USER, CHANGE_EMAIL, CHANGE_PASSWORD, CREATE_PASSWORD } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import { cancellable } from '@/core/session/cancellable';
import type { AppThunk } from '@/core/store/AppThunk';
import { SET_USER_DATA, UPDATE_EMAIL } from '@/core/user/userDataSlice';
import type { ProfileAnswer } from '@/profile/ProfileAnswer';
import { sendToProfile } from '@/profile/sendToProfile';

declare module '@/common/forms/Forms' {
  interface Forms {
    changeEmail: { newEmail: string };
    changePassword: { currentPassword: string; password: string; passwordConfirm: string };
  }
}

/* Each of these resolves to true once the server has the change. */

export const submitChangeEmail =
  ({ newEmail = '' }: FormValues<'changeEmail'>): AppThunk<Promise<boolean | 'emailInUse'>> =>
  async (dispatch, getState, { api }) => {
    const isOwn = ({ email }: ProfileAnswer) =>
      email ? email.toLowerCase() === newEmail.toLowerCase() : undefined;
    try {
      await sendToProfile(
        api,
        getState().userData.playerId ?? 0,
        () => api.post(CHANGE_EMAIL, { newEmail }),
        isOwn,
      );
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

/** By session: the new password whose change got no answer. If the server has it, the old one is wrong by now. */
const unanswered = new WeakMap<AbortSignal, string>();

export const submitChangePassword =
  ({ currentPassword, ...values }: NewPassword): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { email } = getState().userData;
    const { password = '' } = values;
    const change = (api: Api) =>
      api.put(CHANGE_PASSWORD, { currentPassword, ...twice(values) }).catch((error: unknown) => {
        if (isUnanswered(error)) {
          unanswered.set(api.signal, password);
        }
        throw error;
      });
    const signInWithNew = (api: Api) =>
      askForSessionOf(email, api, { path: AUTH_USER, body: { userName: email, password } });
    return dispatch(
      sendChange((api) =>
        untilAnswered(() => change(api)).catch((error: unknown) => {
          // Only then, since wrong guesses lock the account.
          if (isRefused(error) && unanswered.get(api.signal) === password) {
            return cancellable(signInWithNew);
          }
          throw error;
        }),
      ),
    );
  };

/** For users who signed in by a mailed link and may never have had a password. From now on they have one. */
export const submitCreatePassword =
  (values: NewPassword): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isCreated = await dispatch(
      sendChange((api) => untilAnswered(() => api.put(CREATE_PASSWORD, twice(values)))),
    );
    if (isCreated) {
      dispatch(SET_USER_DATA({ isMagicSignIn: false }));
    }
    return isCreated;
  };

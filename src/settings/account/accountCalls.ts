import { askForSessionOf } from '@/auth/signIn/askForSession';
import type { FormValues } from '@/common/forms/Forms';
import type { Api } from '@/core/api/Api';
import { failureOf, isRefused, isUnanswered } from '@/core/api/answers/RequestFailure';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { isEmailInUse } from '@/core/api/answers/serverErrors';
import { createOnce, LOOK_UP } from '@/core/api/changes/createOnce';
import { sendChange } from '@/core/api/changes/sendChange';
import { AUTH_USER, CHANGE_EMAIL, CHANGE_PASSWORD, CREATE_PASSWORD, GET_PROFILE } from '@/core/api/endpoints';
import { bySession } from '@/core/session/bySession';
import { cancellable } from '@/core/session/cancellable';
import type { AppThunk } from '@/core/store/AppThunk';
import { SET_USER_DATA, UPDATE_EMAIL } from '@/core/user/userDataSlice';
import { ProfileAnswer } from '@/profile/ProfileAnswer';

declare module '@/common/forms/Forms' {
  interface Forms {
    changeEmail: { newEmail: string };
    changePassword: { currentPassword: string; password: string; passwordConfirm: string };
  }
}

/* Each of these resolves to true once the server has the change. */

export const submitChangeEmail =
  ({ newEmail = '' }: FormValues<'changeEmail'>): AppThunk<Promise<boolean | 'emailInUse'>> =>
  async (dispatch, getState) => {
    const path = GET_PROFILE({ playerId: getState().userData.playerId ?? 0 });
    let isTaken = false;
    const change = (api: Api) =>
      // The server refuses every address that is taken, also by the user.
      createOnce({
        key: `${CHANGE_EMAIL} ${newEmail}`,
        create: () => api.post(CHANGE_EMAIL, { newEmail }, { hasData: true }),
        findCreated: async () => {
          const profile = readAnswer(ProfileAnswer, await api.plain.get(path, LOOK_UP));
          return profile.email?.toLowerCase() === newEmail.toLowerCase() ? profile : undefined;
        },
      }).catch((error: unknown) => {
        isTaken = isEmailInUse(failureOf(error));
        throw error;
      });
    const isChanged = await dispatch(sendChange(change, UPDATE_EMAIL(newEmail), { subject: 'profile' }));
    return isChanged || (isTaken && 'emailInUse');
  };

type NewPassword = FormValues<'changePassword'>;

/** The new passwords whose change got no answer. */
const unansweredPasswords = bySession(() => new Set<string>());

const twice = ({ password, passwordConfirm }: NewPassword) => ({
  newPassword: password,
  newPassword_confirmation: passwordConfirm,
});

/**
 * A repeat that is refused may mean that the first try was heard: the old password is wrong by then. Only the new one can
 * tell, and only then is it tried, since wrong guesses lock the account.
 */
export const submitChangePassword =
  ({ currentPassword, ...values }: NewPassword): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { email } = getState().userData;
    const { password = '' } = values;
    const change = (api: Api) =>
      api.put(CHANGE_PASSWORD, { currentPassword, ...twice(values) }, { whenLost: 'fail' });
    const signInWithNew = (api: Api) =>
      askForSessionOf(email, api, { path: AUTH_USER, body: { userName: email, password } });
    const unanswered = unansweredPasswords();
    return dispatch(
      sendChange(async (api) => {
        try {
          return await change(api).catch((error: unknown) => {
            if (!isUnanswered(error)) {
              throw error;
            }
            unanswered.add(password);
            return change(api);
          });
        } catch (error) {
          if (!isRefused(error) || !unanswered.has(password)) {
            throw error;
          }
          await cancellable(signInWithNew);
          return { status: 200, data: {} };
        }
      }),
    );
  };

/** For users who signed in by a mailed link and may never have had a password. From now on they have one. */
export const submitCreatePassword = (values: NewPassword) =>
  sendChange((api) => api.put(CREATE_PASSWORD, twice(values)), SET_USER_DATA({ isMagicSignIn: false }));

import { shareInFlight } from '@/auth/session/shareInFlight';
import {
  REQUEST_RESET_PASSWORD_FAILED,
  REQUEST_RESET_PASSWORD_SUCCESS,
  RESET_PASSWORD_FAILED,
  RESET_PASSWORD_SUCCESS,
} from '@/auth/signIn/loginSlice';
import { sendPassword } from '@/auth/signIn/sendPassword';
import { failureText } from '@/auth/signIn/signInErrorText';
import { showAlert } from '@/common/alerts/alertUtil';
import { submittedValues } from '@/common/forms/formValues';
import { failureOf, type RequestFailure } from '@/core/api/answers/RequestFailure';
import { reasonOf, serverMessage } from '@/core/api/answers/serverErrors';
import { REQUEST_RESET_PASSWORD, VALIDATE_RESET_PASSWORD } from '@/core/api/endpoints';
import { parseData } from '@/core/data/parseData';
import { logError } from '@/core/log';
import { trustedServer } from '@/core/serverAddress/trustedServer';
import { cancellable } from '@/core/session/cancellable';
import type { AppThunk } from '@/core/store/AppThunk';
import { clearStoredResetToken, storeResetToken } from './pendingReset';
import { PendingReset } from './ResetToken';

const readReset = (data: unknown) => parseData(PendingReset, data) ?? {};

/** Keeps the reset in case the app is closed before the user has typed the code. */
const storePendingReset = (
  { requestResetToken, timestampExpired = 0, userServerEndpoint = '' }: PendingReset,
  email: string,
) => {
  if (requestResetToken) {
    storeResetToken({
      token: requestResetToken,
      timestamp: timestampExpired,
      userServerEndpoint,
      email,
    }).catch(logError);
  }
};

/**
 * Asks the server to mail a code for setting a new password. Resolves to true even if the server refuses, so that
 * nobody learns which addresses have an account.
 */
export const requestResetPassword = shareInFlight(
  (email: string): AppThunk<Promise<boolean>> =>
    async (dispatch) => {
      try {
        const { data } = await cancellable((api) =>
          api.post(REQUEST_RESET_PASSWORD, email ? { email } : {}, { expectsData: true }),
        );
        const reset = readReset(data);
        storePendingReset(reset, email);
        dispatch(REQUEST_RESET_PASSWORD_SUCCESS(reset));
        return true;
      } catch (error) {
        const failure = failureOf(error);
        dispatch(REQUEST_RESET_PASSWORD_FAILED(serverMessage(failure)));
        if (failure.kind === 'unreachable') {
          showAlert(failureText(failure), '');
        }
        return failure.kind === 'refused';
      }
    },
);

interface NewPassword {
  /** The code from the e-mail. */
  code?: string;
  password?: string;
  passwordConfirm?: string;
}

/**
 * Sets a new password with the mailed code, on the server that holds the account, without signing in. Resolves to
 * true, or to the reason for the failure.
 */
export const submitResetPassword = shareInFlight(
  ({ code, password = '', passwordConfirm }: NewPassword): AppThunk<Promise<true | RequestFailure>> =>
    async (dispatch, getState) => {
      const { resetPasswordToken, resetUserServerEndpoint } = getState().login;
      const { email = '' } = submittedValues(getState(), 'requestPasswordReset');
      const server = trustedServer(resetUserServerEndpoint);
      const address = server ? `${server}/${VALIDATE_RESET_PASSWORD}` : VALIDATE_RESET_PASSWORD;
      const request = {
        verificationCode: code?.trim(),
        newPassword: password,
        newPassword_confirmation: passwordConfirm,
        requestResetToken: resetPasswordToken,
      };
      try {
        const answer = await cancellable((api) =>
          sendPassword(email, password, () => api.post(address, request, { expectsData: true })),
        );
        clearStoredResetToken().catch(logError);
        // If the first answer was lost, `sendPassword` may have signed in instead. It then returns a session.
        const reset = 'data' in answer ? readReset(answer.data) : {};
        dispatch(RESET_PASSWORD_SUCCESS(reset));
        return true;
      } catch (error) {
        const failure = failureOf(error);
        dispatch(RESET_PASSWORD_FAILED(reasonOf(failure)));
        return failure;
      }
    },
);

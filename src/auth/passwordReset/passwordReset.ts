import { shareRunning } from '@/auth/session/shareRunning';
import { atServer } from '@/auth/signIn/askForSession';
import type { PendingReset } from '@/auth/signIn/loginSlice';
import {
  REQUEST_RESET_PASSWORD_FAILED,
  REQUEST_RESET_PASSWORD_SUCCESS,
  RESET_PASSWORD_FAILED,
  RESET_PASSWORD_SUCCESS,
} from '@/auth/signIn/loginSlice';
import { postForAnswer } from '@/auth/signIn/postForAnswer';
import { serverWords } from '@/auth/signIn/serverErrors';
import { REQUEST_RESET_PASSWORD, VALIDATE_RESET_PASSWORD } from '@/core/api/endpoints';
import { failureOf } from '@/core/api/RequestFailure';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import { isTrustedServer } from '@/core/serverAddress/trustedServer';
import type { AppThunk } from '@/core/store/AppThunk';
import { clearStoredResetToken, storeResetToken } from './pendingReset';

const pendingResetOf = (data: unknown): PendingReset =>
  isRecord(data)
    ? {
        requestResetToken: typeof data.requestResetToken === 'string' ? data.requestResetToken : undefined,
        timestampExpired: typeof data.timestampExpired === 'number' ? data.timestampExpired : undefined,
        userServerEndpoint: typeof data.userServerEndpoint === 'string' ? data.userServerEndpoint : undefined,
      }
    : {};

const keep = ({ requestResetToken, timestampExpired = 0, userServerEndpoint = '' }: PendingReset) =>
  requestResetToken &&
  storeResetToken({ token: requestResetToken, timestamp: timestampExpired, userServerEndpoint }).catch(
    logError,
  );

/** Has the server mail a code with which a new password can be set. */
export const requestResetPassword = shareRunning(
  (email: string): AppThunk<Promise<boolean>> =>
    async (dispatch, _getState, { api }) => {
      try {
        const reset = pendingResetOf(
          await postForAnswer(api, REQUEST_RESET_PASSWORD, email ? { email } : {}),
        );
        keep(reset);
        dispatch(REQUEST_RESET_PASSWORD_SUCCESS(reset));
        return true;
      } catch (error) {
        dispatch(REQUEST_RESET_PASSWORD_FAILED(serverWords(failureOf(error))));
        return false;
      }
    },
);

interface NewPassword {
  /** From the e-mail. */
  code?: string;
  password?: string;
  passwordConfirm?: string;
}

/** The new password goes to the server that holds the account, and to none but the maker's. */
const addressFor = (userServerEndpoint: string | undefined) =>
  userServerEndpoint && isTrustedServer(userServerEndpoint)
    ? atServer(userServerEndpoint, VALIDATE_RESET_PASSWORD)
    : VALIDATE_RESET_PASSWORD;

/** Sets a new password by the mailed code. It signs nobody in. */
export const submitResetPassword = shareRunning(
  ({ code, password, passwordConfirm }: NewPassword): AppThunk<Promise<boolean>> =>
    async (dispatch, getState, { api }) => {
      const { resetPasswordToken, resetUserServerEndpoint } = getState().login;
      try {
        const data = await postForAnswer(api, addressFor(resetUserServerEndpoint), {
          verificationCode: code?.trim(),
          newPassword: password,
          newPassword_confirmation: passwordConfirm,
          requestResetToken: resetPasswordToken,
        });
        clearStoredResetToken().catch(logError);
        dispatch(RESET_PASSWORD_SUCCESS(pendingResetOf(data)));
        return true;
      } catch (error) {
        dispatch(RESET_PASSWORD_FAILED(serverWords(failureOf(error))));
        return false;
      }
    },
);

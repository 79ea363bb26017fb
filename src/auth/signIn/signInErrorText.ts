import type { RequestFailure } from '@/core/api/answers/RequestFailure';
import {
  ERROR_EMAIL_IN_USE,
  ERROR_LOGIN_COACH_NOT_ALLOWED,
  ERROR_LOGIN_TOO_MANY_ATTEMPTS,
  ERROR_LOGIN_WRONG_SIGNIN_TYPE,
  ERROR_LOGIN_WRONG_VERSION,
  ERROR_NO_CONNECTION,
  readableMessage,
  reasonOf,
} from '@/core/api/answers/serverErrors';
import { DashboardUrl } from '@/core/config/AppConfig';
import { translate } from '@/i18n/translate';

/** Returns the text for reasons that have the same text in every form, otherwise undefined. */
export const specificErrorText = (reason: string) => {
  switch (reason) {
    case ERROR_NO_CONNECTION:
      return translate("error.Looks like you've no Internet connection");
    case ERROR_LOGIN_COACH_NOT_ALLOWED:
      return translate('error.using-a-coach-account', [DashboardUrl]);
    case ERROR_LOGIN_WRONG_VERSION:
      return translate("error.Looks like you're a Strivon customer");
    case ERROR_LOGIN_TOO_MANY_ATTEMPTS:
      return translate('error.Too many failed login attempts, try again later');
    case ERROR_EMAIL_IN_USE:
      return translate('error.Email is already in use');
  }
  return reason.includes(ERROR_LOGIN_WRONG_SIGNIN_TYPE) ? readableMessage(reason) : undefined;
};

/** Returns the text for a user whose sign-in or registration failed for this reason. */
export const signInErrorText = (
  reason: string | null | undefined,
  unknown = translate('error.Something doesnt look right'),
) => (reason && (specificErrorText(reason) ?? readableMessage(reason))) || unknown;

export const failureText = (failure: RequestFailure) => signInErrorText(reasonOf(failure));

import { translate } from '@/i18n/translate';
import {
  ERROR_LOGIN_COACH_NOT_ALLOWED,
  ERROR_LOGIN_TOO_MANY_ATTEMPTS,
  ERROR_LOGIN_WRONG_SIGNIN_TYPE,
  ERROR_LOGIN_WRONG_VERSION,
} from './serverErrors';

/** What to tell a user whom the server has refused with these words. */
export const signInErrorText = (message: string | null | undefined) => {
  switch (message) {
    case null:
    case undefined:
    case '':
      return translate('error.Something doesnt look right');
    case ERROR_LOGIN_COACH_NOT_ALLOWED:
      return translate('error.using-a-coach-account');
    case ERROR_LOGIN_WRONG_VERSION:
      return translate("error.Looks like you're a Strivon customer");
    case ERROR_LOGIN_TOO_MANY_ATTEMPTS:
      return translate('error.Too many failed login attempts, try again later');
  }
  const ownWords = message.includes(ERROR_LOGIN_WRONG_SIGNIN_TYPE) ? message.split('@')[1] : undefined;
  return ownWords || message;
};

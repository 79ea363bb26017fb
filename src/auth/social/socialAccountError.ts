import { failureText } from '@/auth/signIn/signInErrorText';
import { validateEmail } from '@/auth/signUp/registration';
import { failureOf } from '@/core/api/answers/RequestFailure';
import { VALIDATE_EXTERNAL_TOKEN } from '@/core/api/endpoints';
import { cancellable } from '@/core/session/cancellable';
import { translate } from '@/i18n/translate';
import { RegistrationTypes } from '@/platform/signIn/RegistrationTypes';
import type { SocialAccount } from '@/platform/signIn/SocialAccount';

/** Resolves to null if the user of an external service can get a new account, otherwise to the error text. */
export const socialAccountError = async ({ email, token, registrationType }: SocialAccount) => {
  // Apple may hide the address, but the server can check its token without one.
  if (registrationType !== RegistrationTypes.Apple) {
    return validateEmail(email);
  }
  try {
    await cancellable((api) => api.post(VALIDATE_EXTERNAL_TOKEN, { token, registrationType }));
    return null;
  } catch (error) {
    const failure = failureOf(error);
    return failure.kind === 'refused'
      ? translate('error.User already exists, try login')
      : failureText(failure);
  }
};

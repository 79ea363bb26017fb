import { failureText } from '@/auth/signIn/signInErrorText';
import { validateEmail } from '@/auth/signUp/registration';
import { failureOf } from '@/core/api/answers/RequestFailure';
import { VALIDATE_EXTERNAL_TOKEN } from '@/core/api/endpoints';
import { cancellable } from '@/core/session/cancellable';
import { translate } from '@/i18n/translate';
import { RegistrationTypes } from '@/platform/signIn/RegistrationTypes';
import type { SocialAccount } from '@/platform/signIn/SocialAccount';

/** Null when a new account can be made for the user of an outside service, else why not. */
export const socialAccountFault = async ({ email, token, registrationType }: SocialAccount) => {
  // Apple may withhold the address, and always gives a token that the server can judge by itself.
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

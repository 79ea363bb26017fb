import { validateEmail } from '@/auth/signUp/registration';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { RegistrationTypes } from '@/platform/signIn/RegistrationTypes';
import type { SocialAccount } from '@/platform/signIn/SocialAccount';
import { checkIfUserExistsByExternalToken } from './signIn';

/** Null when a new account can be made for whom the service vouches, else what speaks against it. */
export const socialAccountFault =
  ({ email, token, registrationType }: SocialAccount): AppThunk<Promise<string | null>> =>
  async (dispatch) => {
    // Apple may withhold the address, and always gives a token that the server can judge by itself.
    if (registrationType !== RegistrationTypes.Apple) {
      return dispatch(validateEmail(email));
    }
    const isNew = await dispatch(checkIfUserExistsByExternalToken(token, registrationType));
    return isNew ? null : translate('error.User already exists, try login');
  };

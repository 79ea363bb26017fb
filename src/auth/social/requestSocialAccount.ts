import { showAlert } from '@/common/alerts/alertUtil';
import { translate } from '@/i18n/translate';
import type { SignInService } from '@/platform/signIn/RegistrationTypes';
import type { SocialAccount } from '@/platform/signIn/SocialAccount';
import { signInMethods } from './signInMethods';

const showAppleError = (reason: string) => showAlert(translate('common.Apple Sign In'), reason);

/** Lets the user choose an external service's account. Resolves to undefined if they cancel or this fails. */
export const requestSocialAccount = async (
  service: SignInService,
  unauthorizedText: string,
): Promise<SocialAccount | undefined> => {
  const outcome = await signInMethods[service]?.();

  if (outcome === 'unsupported') {
    showAppleError(
      translate('common.Sign In with Apple is not supported on this device Requires iOS 13 or higher'),
    );
  } else if (outcome === 'unauthorized') {
    showAppleError(unauthorizedText);
  }
  return typeof outcome === 'object' ? outcome : undefined;
};

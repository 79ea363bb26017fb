import { signInErrorText } from '@/auth/signIn/signInErrorText';
import { useAppSelector } from '@/core/store/hooks';

/** Why the last sign-in link could not be mailed, in words; null when nothing failed. */
export const useLinkFailure = () =>
  useAppSelector(({ login }) =>
    login.sendMagicLinkError ? signInErrorText(login.sendMagicLinkErrorMessage) : null,
  );

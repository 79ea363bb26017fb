import { signInErrorText } from '@/auth/signIn/signInErrorText';
import { useAppSelector } from '@/core/store/hooks';

/** Returns the text of the error if the last sign-in link could not be mailed, otherwise null. */
export const useMagicLinkError = () =>
  useAppSelector(({ login }) =>
    login.sendMagicLinkError ? signInErrorText(login.sendMagicLinkErrorMessage) : null,
  );

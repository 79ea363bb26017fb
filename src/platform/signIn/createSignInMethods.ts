import { isIOS } from '@/platform/device/os';
import type { SignInMethods, SignInOutcome, SignInSettings } from './SocialAccount';

/** The services show their errors themselves, so a failed sign-in counts as a cancelled one. */
const cancelledOnError = (signIn: () => Promise<SignInOutcome>) => () =>
  signIn().catch((): SignInOutcome => 'cancelled');

/** The code of each service is loaded at its first use. */
export const createSignInMethods = (settings: SignInSettings): SignInMethods => ({
  // iPhones don't offer Facebook: the app server can't check its token there unless the user allows tracking.
  ...(isIOS()
    ? { Apple: cancelledOnError(async () => (await import('./appleSignIn')).signInWithApple()) }
    : settings.hasFacebook && {
        Facebook: cancelledOnError(async () => (await import('./facebookSignIn')).signInWithFacebook()),
      }),
  // On an iPhone, Google's library crashes the app if there is no client id for iOS.
  ...(settings.googleWebClientId &&
    (settings.googleIosClientId || !isIOS()) && {
      Google: cancelledOnError(async () => (await import('./googleSignIn')).signInWithGoogle(settings)),
    }),
});

import { isIOS } from '@/platform/device/os';
import type { SignInKits, SignInOutcome, SignInSettings } from './SocialAccount';

/** The services show their errors themselves, so a failed sign-in counts as a cancelled one. */
const kit = (signIn: () => Promise<SignInOutcome>) => () => signIn().catch((): SignInOutcome => 'cancelled');

/** A service's code is evaluated when it is first asked. */
export const createSignInKits = (settings: SignInSettings): SignInKits => ({
  // iPhones get a token from Facebook that the app server can't check, unless the user allows being tracked.
  ...(isIOS()
    ? { Apple: kit(async () => (await import('./appleSignIn')).signInWithApple()) }
    : settings.hasFacebook && {
        Facebook: kit(async () => (await import('./facebookSignIn')).signInWithFacebook()),
      }),
  // On an iPhone, Google's library crashes the app if there is no client id for iOS.
  ...(settings.googleWebClientId &&
    (settings.googleIosClientId || !isIOS()) && {
      Google: kit(async () => (await import('./googleSignIn')).signInWithGoogle(settings)),
    }),
});

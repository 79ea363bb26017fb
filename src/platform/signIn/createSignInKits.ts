import { isIOS } from '@/platform/device/os';
import type { SignInKits, SignInOutcome, SignInSettings } from './SocialAccount';

/** The services show their own failures; what is left to do is the same as after a cancelled sign-in. */
const kit = (signIn: () => Promise<SignInOutcome>) => () => signIn().catch((): SignInOutcome => 'cancelled');

/** A service's code is evaluated when it is first asked. */
export const createSignInKits = (settings: SignInSettings): SignInKits => ({
  // iPhones get a token from Facebook that the app server can't check, unless the user allows being tracked.
  ...(isIOS()
    ? { Apple: kit(async () => (await import('./appleSignIn')).signInWithApple()) }
    : settings.hasFacebook && {
        Facebook: kit(async () => (await import('./facebookSignIn')).signInWithFacebook()),
      }),
  // Without a client of its own the iPhone's part ends the app.
  ...(settings.googleWebClientId &&
    (settings.googleIosClientId || !isIOS()) && {
      Google: kit(async () => (await import('./googleSignIn')).signInWithGoogle(settings)),
    }),
});

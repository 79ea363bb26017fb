import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { RegistrationTypes } from './RegistrationTypes';
import type { SignInOutcome, SignInSettings } from './SocialAccount';

/** Signs out of the earlier account, so that the user can choose one each time. */
const prepare = async ({ googleWebClientId, googleIosClientId }: SignInSettings) => {
  GoogleSignin.configure({ webClientId: googleWebClientId, iosClientId: googleIosClientId });
  await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  if (GoogleSignin.hasPreviousSignIn()) {
    await GoogleSignin.signOut();
  }
};

export const signInWithGoogle = async (settings: SignInSettings): Promise<SignInOutcome> => {
  await prepare(settings).catch(() => {});
  const { data } = await GoogleSignin.signIn();
  if (!data?.idToken) {
    return 'cancelled';
  }
  const { email, name } = data.user;
  return { email, name, token: data.idToken, registrationType: RegistrationTypes.Google };
};

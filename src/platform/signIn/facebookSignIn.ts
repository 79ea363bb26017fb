import {
  AccessToken,
  GraphRequest,
  GraphRequestManager,
  LoginManager,
  Settings,
} from 'react-native-fbsdk-next';
import { RegistrationTypes } from './RegistrationTypes';
import type { SignInOutcome } from './SocialAccount';

const PERMISSIONS = ['public_profile', 'email', 'user_friends'];

const askForProfile = (accessToken: string) =>
  new Promise<Record<string, unknown>>((resolve, reject) => {
    const request = new GraphRequest(
      '/me',
      { accessToken, parameters: { fields: { string: 'email,name,first_name,last_name,picture' } } },
      (error, profile) => (profile ? resolve(profile) : reject(error)),
    );
    new GraphRequestManager().addRequest(request).start();
  });

const textOf = (value: unknown) => (typeof value === 'string' ? value : null);

export const signInWithFacebook = async (): Promise<SignInOutcome> => {
  Settings.initializeSDK();
  LoginManager.logOut();
  const { isCancelled } = await LoginManager.logInWithPermissions(PERMISSIONS);
  const token = isCancelled ? null : await AccessToken.getCurrentAccessToken();
  if (!token) {
    return 'cancelled';
  }
  const { email, name } = await askForProfile(token.accessToken);
  return {
    email: textOf(email),
    name: textOf(name),
    token: token.accessToken,
    registrationType: RegistrationTypes.Facebook,
  };
};

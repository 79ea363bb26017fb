import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  formatFullName,
  getCredentialStateAsync,
  isAvailableAsync,
  signInAsync,
} from 'expo-apple-authentication';
import { RegistrationTypes } from './RegistrationTypes';
import type { SignInOutcome } from './SocialAccount';

export const signInWithApple = async (): Promise<SignInOutcome> => {
  if (!(await isAvailableAsync())) {
    return 'unsupported';
  }
  const { user, email, fullName, identityToken } = await signInAsync({
    requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
  });
  const state = await getCredentialStateAsync(user);
  if (state !== AppleAuthenticationCredentialState.AUTHORIZED || !identityToken) {
    return 'unauthorized';
  }
  return {
    email,
    name: fullName && formatFullName(fullName),
    token: identityToken,
    registrationType: RegistrationTypes.Apple,
  };
};

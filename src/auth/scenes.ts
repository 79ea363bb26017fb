import type { SceneLoader } from '../core/router/SceneLoader';
import { ChangeEmailConfirmationScreen } from './screens/ChangeEmailConfirmationScreen';
import { ChangePasswordConfirmationScreen } from './screens/ChangePasswordConfirmationScreen';
import { ForgotPasswordScreen } from './screens/ForgotPasswordScreen';
import { IntroScreen } from './screens/IntroScreen';
import { LoginScreen } from './screens/LoginScreen';
import { type MagicLinkProps, MagicSigninErrorScreen } from './screens/MagicSigninErrorScreen';
import { PasswordScreen } from './screens/PasswordScreen';
import { RegistrationCheckEmailScreen } from './screens/RegistrationCheckEmailScreen';
import { RegistrationInitialScreen } from './screens/RegistrationInitialScreen';
import { RegistrationSuccessScreen } from './screens/RegistrationSuccessScreen';
import { RequestPasswordResetScreen } from './screens/RequestPasswordResetScreen';
import { UserTypeSelectionScreen } from './screens/UserTypeSelectionScreen';

declare module '../core/router/SceneProps' {
  interface SceneProps {
    changePasswordConfirmation: { fromReset: boolean } | undefined;
    magicSigninErrorScreen: MagicLinkProps;
    passwordScreen: { isRegister: boolean };
    registrationSuccessScreen: { isCoach?: boolean } | undefined;
  }
}

export const authScenes = {
  changeEmailConfirmation: () => ChangeEmailConfirmationScreen,
  changePasswordConfirmation: () => ChangePasswordConfirmationScreen,
  forgotPasswordScreen: () => ForgotPasswordScreen,
  introScreen: () => IntroScreen,
  loginScreen: () => LoginScreen,
  magicSigninErrorScreen: () => MagicSigninErrorScreen,
  passwordScreen: () => PasswordScreen,
  registrationCheckEmailScreen: () => RegistrationCheckEmailScreen,
  registrationInitialScreen: () => RegistrationInitialScreen,
  registrationSuccessScreen: () => RegistrationSuccessScreen,
  requestPasswordResetScreen: () => RequestPasswordResetScreen,
  userTypeSelectionScreen: () => UserTypeSelectionScreen,
} satisfies Record<string, SceneLoader>;

import { ChangeEmailConfirmationScreen } from '@/auth/screens/ChangeEmailConfirmationScreen';
import { ChangePasswordConfirmationScreen } from '@/auth/screens/ChangePasswordConfirmationScreen';
import { ForgotPasswordScreen } from '@/auth/screens/ForgotPasswordScreen';
import { IntroScreen } from '@/auth/screens/IntroScreen';
import { LoginScreen } from '@/auth/screens/LoginScreen';
import { type MagicLinkProps, MagicSigninErrorScreen } from '@/auth/screens/MagicSigninErrorScreen';
import { PasswordScreen } from '@/auth/screens/PasswordScreen';
import { RegistrationCheckEmailScreen } from '@/auth/screens/RegistrationCheckEmailScreen';
import { RegistrationInitialScreen } from '@/auth/screens/RegistrationInitialScreen';
import { RegistrationSuccessScreen } from '@/auth/screens/RegistrationSuccessScreen';
import { RequestPasswordResetScreen } from '@/auth/screens/RequestPasswordResetScreen';
import { UserTypeSelectionScreen } from '@/auth/screens/UserTypeSelectionScreen';
import type { SceneLoader } from '@/core/router/SceneLoader';

declare module '@/core/router/SceneProps' {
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

import type { RegistrationType, SignInService } from './RegistrationTypes';

/** What an external service reports about a user who has signed in with it. */
export interface SocialAccount {
  /** Null if the service does not share it. Apple shares email and name only at the first sign-in. */
  email: string | null;
  name: string | null;
  token: string;
  registrationType: RegistrationType;
}

/**
 * Only Apple's service returns `unsupported` (on an old phone) or `unauthorized`. An error that the service itself
 * has shown to the user counts as `cancelled`.
 */
export type SignInOutcome = SocialAccount | 'cancelled' | 'unsupported' | 'unauthorized';

export interface SignInSettings {
  googleWebClientId: string | undefined;
  googleIosClientId: string | undefined;
  hasFacebook: boolean;
}

/** The sign-in services of this build. A service without its settings is left out. */
export type SignInMethods = Readonly<Partial<Record<SignInService, () => Promise<SignInOutcome>>>>;

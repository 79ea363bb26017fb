import type { RegistrationType, SignInService } from './RegistrationTypes';

/** What an outside service reports about a user who has signed in with it. */
export interface SocialAccount {
  /** Null if the service withholds it. Apple gives it at the first sign-in only. */
  email: string | null;
  name: string | null;
  token: string;
  registrationType: RegistrationType;
}

/**
 * Only Apple's service is ever `unsupported` (by an old phone) or `unauthorized`. A failure that the service
 * has shown by itself counts as `cancelled`.
 */
export type SignInOutcome = SocialAccount | 'cancelled' | 'unsupported' | 'unauthorized';

export interface SignInSettings {
  googleWebClientId: string | undefined;
  googleIosClientId: string | undefined;
  hasFacebook: boolean;
}

/** The services that this build can ask; those without their setting are missing. */
export type SignInKits = Readonly<Partial<Record<SignInService, () => Promise<SignInOutcome>>>>;

import type { RegistrationType } from '@/platform/signIn/RegistrationTypes';
import type { CountryRecord } from './CountryRecord';

/** What a new user enters on the sign-up screens. */
export interface RegisterParams {
  /** Null when Apple withheld it. */
  email: string | null;
  firstName?: string;
  lastName?: string;
  country?: CountryRecord;
  /** The token of an outside sign-in service, with the service's kind. */
  externalToken?: string;
  registrationType?: RegistrationType;
  password?: string;
}

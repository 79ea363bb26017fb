import type { RegistrationType } from '@/platform/signIn/RegistrationTypes';
import type { CountryRecord } from './CountryRecord';

/** What a new user enters on the sign-up screens. */
export interface RegisterParams {
  /** Null if Apple does not share it. */
  email: string | null;
  firstName?: string;
  lastName?: string;
  country?: CountryRecord;
  /** The token of the external service with which the user signs up. */
  externalToken?: string;
  registrationType?: RegistrationType;
  password?: string;
}

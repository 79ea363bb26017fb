import type { RegistrationType } from '@/platform/signIn/RegistrationTypes';
import type { CountryRecord } from './appCountriesSlice';

/** What the sign-up screens gather of a new user. */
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

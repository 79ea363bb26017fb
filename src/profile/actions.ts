import { createAction } from '@reduxjs/toolkit';
import type { ProfileAnswer } from './reducer';

/** Undefined when the server answered with no profile. */
export const PROFILE_RECEIVED = createAction<ProfileAnswer | undefined>('PROFILE_RECEIVED');
export const SPORT_UPDATE_SUCCESS = createAction('SPORT_UPDATE_SUCCESS');

export interface DigitalAgeAnswer {
  /** Years. */
  digitalAgeConsent: number;
}

/** Goes to the sign-up as well as to the profile. */
export const RECEIVED_DIGITAL_AGE_CONSENT = createAction<DigitalAgeAnswer>('receivedDigitalAgeConsent');

import type { CountryRecord } from '@/auth/signUp/CountryRecord';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { logError } from '@/core/log';
import type { LoginResponse } from './LoginResponse';

/** The names of the account types in analytics. */
const UserTypeNames: Readonly<Record<number, string>> = Object.freeze({
  [-1]: 'WildcardUser',
  0: 'Strivon',
  1: 'StrivonByHalvorn',
  2: 'HalvornArena',
  3: 'RunvikStrivon',
  5: 'Runvik',
});

/** An analytics failure must not fail the sign-in. */
const report = (send: () => void) => {
  try {
    send();
  } catch (error) {
    logError(error);
  }
};

export const trackLoginSuccessEvent = (answer: LoginResponse, loginMethod: string) => {
  const userKey = `${answer.region}-${answer.userID}`;
  const user = {
    'User Type': UserTypeNames[answer.userType],
    'Master Account': answer.ownerID === -1,
    'Coach Account': answer.isCoach,
    $email: answer.email,
    $user_id: userKey,
  };
  report(() => {
    MixpanelInstance.identify(userKey);
    MixpanelInstance.registerSuperProperties({
      Platform: 'Runvik',
      Region: answer.region,
      $distinct_id: userKey,
    });
    MixpanelInstance.getPeople().set(user);
    MixpanelInstance.track('Login', { 'Login Method': loginMethod, ...user });
    MixpanelInstance.flush();
  });
};

export const countryProperties = (country: CountryRecord | null | undefined) => ({
  countryName: country?.countryName,
  countryCode: country?.countryCode,
  countryRegion: country?.region,
});

export const trackRegistrationSuccessEvent = (
  answer: LoginResponse,
  method: string,
  country: CountryRecord | null | undefined,
) => {
  const user = { 'User Id': answer.dataOwnerUserID, $email: answer.email };
  report(() => {
    MixpanelInstance.identify(`${answer.region}-${answer.dataOwnerUserID}`);
    MixpanelInstance.registerSuperProperties({ Platform: 'Runvik', Region: answer.region });
    MixpanelInstance.getPeople().set(user);
    MixpanelInstance.track('Register', {
      'Registration Method': method,
      ...countryProperties(country),
      ...user,
    });
    MixpanelInstance.flush();
  });
};

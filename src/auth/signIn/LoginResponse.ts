import { isRecord } from '@/core/isRecord';
import { UserTypes } from '@/core/userTypes';
import type { TeamInfo } from '@/profile/userData/userDataSlice';

/** What the server answers to every accepted sign-in and registration. */
export interface LoginResponse {
  sessionToken: string;
  userID: number;
  dataOwnerUserID?: number;
  userType: number;
  /** -1 for a master account. */
  ownerID?: number;
  email: string;
  playerID: number | null;
  displayName: string | null;
  firstName: string | null;
  isCoach: boolean;
  runvikBetaUserType?: unknown;
  userReviewEnable: boolean;
  isRunvikKiosk: boolean;
  isRunvikDebugEnabled: boolean;
  isRunvikTeamPrivate: boolean;
  isKinetagUser: boolean;
  runvikFlags?: unknown;
  hasHadDeviceConnected: boolean;
  isDemo: boolean;
  isProfileComplete: boolean;
  initialDefaultSportSet: boolean;
  teamInfo: TeamInfo | null;
  region: string;
  pushNotificationRegion?: string;
  /** The account's language. */
  localeIso?: string;
  isLiveAppUser: boolean;
  /** The magic link has made the account. */
  newRegistration: boolean;
}

const textOf = (value: unknown) => (typeof value === 'string' && value !== '' ? value : undefined);
const numberOf = (value: unknown) => (typeof value === 'number' ? value : undefined);

const teamInfoOf = (value: unknown): TeamInfo | null =>
  isRecord(value)
    ? {
        teamName: textOf(value.teamName),
        coachFirstName: textOf(value.coachFirstName),
        coachLastName: textOf(value.coachLastName),
      }
    : null;

/** Null when an answer holds no session: then nobody has signed in, whatever its status. */
export const readLoginResponse = (data: unknown): LoginResponse | null => {
  const sessionToken = isRecord(data) ? textOf(data.sessionToken) : undefined;
  const userID = isRecord(data) ? numberOf(data.userID) : undefined;
  if (!isRecord(data) || sessionToken === undefined || userID === undefined) {
    return null;
  }
  return {
    sessionToken,
    userID,
    dataOwnerUserID: numberOf(data.dataOwnerUserID),
    userType: numberOf(data.userType) ?? UserTypes.RUNVIK,
    ownerID: numberOf(data.ownerID),
    email: textOf(data.email) ?? '',
    playerID: numberOf(data.playerID) ?? null,
    displayName: textOf(data.displayName) ?? null,
    firstName: textOf(data.firstName) ?? null,
    isCoach: Boolean(data.isCoach),
    runvikBetaUserType: data.runvikBetaUserType,
    userReviewEnable: Boolean(data.userReviewEnable),
    isRunvikKiosk: Boolean(data.isRunvikKiosk),
    isRunvikDebugEnabled: Boolean(data.isRunvikDebugEnabled),
    isRunvikTeamPrivate: Boolean(data.isRunvikTeamPrivate),
    isKinetagUser: Boolean(data.isKinetagUser),
    runvikFlags: data.runvikFlags,
    hasHadDeviceConnected: Boolean(data.hasHadDeviceConnected),
    isDemo: Boolean(data.isDemo),
    isProfileComplete: Boolean(data.isProfileComplete),
    initialDefaultSportSet: Boolean(data.initialDefaultSportSet),
    teamInfo: teamInfoOf(data.teamInfo),
    region: textOf(data.region) ?? '',
    pushNotificationRegion: textOf(data.pushNotificationRegion),
    localeIso: textOf(data.localeIso),
    isLiveAppUser: Boolean(data.isLiveAppUser),
    newRegistration: Boolean(data.newRegistration),
  };
};

import { UserTypes } from '@/core/userTypes';
import type { Account } from '../ServerState';
import { teammates } from './teammates';

const base: Account = {
  userId: 0,
  playerId: 0,
  email: '',
  password: null,
  firstName: '',
  lastName: '',
  country: 'IE',
  region: 'EU',
  userType: UserTypes.RUNVIK,
  isDemo: false,
  isCoach: false,
  isLiveAppUser: false,
  isKiosk: false,
  language: 'en',
  isKinetagUser: false,
  hasHadDeviceConnected: false,
  isProfileComplete: false,
  initialDefaultSportSet: false,
  isTeamPrivate: false,
  mayAskForRating: false,
  isDebugger: false,
  ownerId: -1,
  teamInfo: null,
  isInactive: false,
};

/** An account with a pod, a profile and a season of sessions. */
const established: Account = {
  ...base,
  password: 'football',
  isKinetagUser: true,
  hasHadDeviceConnected: true,
  isProfileComplete: true,
  initialDefaultSportSet: true,
};

/** A midfielder with a season of sessions. */
export const player: Account = {
  ...established,
  userId: 4101,
  playerId: 5101,
  email: 'mara@runvik.example',
  firstName: 'Mara',
  lastName: 'Lindqvist',
};

/** A coach who follows the team's session while it runs. */
export const liveCoach: Account = {
  ...base,
  userId: 4102,
  playerId: 5102,
  email: 'live@runvik.example',
  password: 'football',
  firstName: 'Tomas',
  lastName: 'Okafor',
  isCoach: true,
  isLiveAppUser: true,
  isProfileComplete: true,
  initialDefaultSportSet: true,
};

/** A demo phone in a shop. */
export const kioskUser: Account = {
  ...established,
  userId: 4103,
  playerId: 5103,
  email: 'kiosk@runvik.example',
  firstName: 'Club',
  lastName: 'Counter',
  isKiosk: true,
};

export const demoUser: Account = {
  ...base,
  userId: 4104,
  playerId: 5104,
  email: 'demo@runvik.example',
  firstName: 'Alex',
  lastName: 'Demo',
  isDemo: true,
  isKinetagUser: true,
  hasHadDeviceConnected: true,
  isProfileComplete: true,
  initialDefaultSportSet: true,
};

/** A user who may send pods single commands. */
export const tester: Account = {
  ...established,
  userId: 4105,
  playerId: 5105,
  email: 'tester@runvik.example',
  firstName: 'Ines',
  lastName: 'Falk',
  isDebugger: true,
};

/** Mara's coach Ruth, and the other teammates, who sign in with their first names. */
const [ruth, ...otherTeammates] = teammates.map(
  ({ userId, playerId, firstName, lastName }): Account => ({
    ...established,
    userId,
    playerId,
    email: `${firstName.toLowerCase()}@runvik.example`,
    firstName,
    lastName,
  }),
);

/** The coach who owns Mara's team, and plays in it too. */
export const coach: Account = { ...base, ...ruth, email: 'coach@runvik.example', isCoach: true };

/** A player whose account a coach's team account manages. */
export const managedPlayer: Account = {
  ...established,
  userId: 4106,
  playerId: 5106,
  email: 'managed@runvik.example',
  firstName: 'Sami',
  lastName: 'Rautio',
  userType: UserTypes.STRIVON_TEAMSUB,
  ownerId: liveCoach.userId,
  teamInfo: {
    teamName: 'Port Vaska',
    coachFirstName: liveCoach.firstName,
    coachLastName: liveCoach.lastName,
  },
};

/** A twelve-year-old player, whose account a parent owns. */
export const child: Account = {
  ...established,
  userId: 4107,
  playerId: 5107,
  email: 'child@runvik.example',
  firstName: 'Kit',
  lastName: 'Calloway',
  ownerId: coach.userId,
};

export const rugbyPlayer: Account = {
  ...established,
  userId: 4108,
  playerId: 5108,
  email: 'rugby@runvik.example',
  firstName: 'Gwen',
  lastName: 'Pryce',
};

export const accounts: readonly Account[] = [
  player,
  liveCoach,
  kioskUser,
  demoUser,
  tester,
  coach,
  managedPlayer,
  child,
  rugbyPlayer,
  ...otherTeammates,
];

/** What the account's owner types to sign in. */
export const credentialsOf = ({ email, password }: Account) => ({ email, password: password ?? '' });

/** An account that has just been created. */
export const newAccount = (userId: number, details: Partial<Account>): Account => ({
  ...base,
  userId,
  playerId: userId + 1000,
  ...details,
});

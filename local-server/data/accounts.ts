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
  mayReview: false,
  isDebugger: false,
  isInactive: false,
};

/** A midfielder with a season of sessions. */
export const player: Account = {
  ...base,
  userId: 4101,
  playerId: 5101,
  email: 'mara@runvik.example',
  password: 'football',
  firstName: 'Mara',
  lastName: 'Lindqvist',
  isKinetagUser: true,
  hasHadDeviceConnected: true,
  isProfileComplete: true,
  initialDefaultSportSet: true,
};

/** Follows the team's session while it runs. */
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
  ...base,
  userId: 4103,
  playerId: 5103,
  email: 'kiosk@runvik.example',
  password: 'football',
  firstName: 'Club',
  lastName: 'Counter',
  isKiosk: true,
  isKinetagUser: true,
  hasHadDeviceConnected: true,
  isProfileComplete: true,
  initialDefaultSportSet: true,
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

/** May give pods single commands. */
export const tester: Account = {
  ...base,
  userId: 4105,
  playerId: 5105,
  email: 'tester@runvik.example',
  password: 'football',
  firstName: 'Ines',
  lastName: 'Falk',
  isKinetagUser: true,
  hasHadDeviceConnected: true,
  isProfileComplete: true,
  initialDefaultSportSet: true,
  isDebugger: true,
};

/** Mara's team. They sign in by their first names. */
const team = teammates.map(
  ({ userId, playerId, firstName, lastName }): Account => ({
    ...base,
    userId,
    playerId,
    email: `${firstName.toLowerCase()}@runvik.example`,
    password: 'football',
    firstName,
    lastName,
    isKinetagUser: true,
    hasHadDeviceConnected: true,
    isProfileComplete: true,
    initialDefaultSportSet: true,
  }),
);

/** Owns Mara's team, and plays in it too. */
export const coach: Account = { ...base, ...team[0], email: 'coach@runvik.example', isCoach: true };

export const accounts: readonly Account[] = [
  player,
  liveCoach,
  kioskUser,
  demoUser,
  tester,
  coach,
  ...team.slice(1),
];

/** An account that has just been created. */
export const newAccount = (userId: number, known: Partial<Account>): Account => ({
  ...base,
  userId,
  playerId: userId + 1000,
  ...known,
});

import { photoOf } from './data/photos';
import { SOCCER } from './data/sports';
import { type Account, perServer, type ServerState } from './ServerState';
import { athleteOf, hasSeason } from './season/athletes';
import { DEFAULT_UNITS, type Units } from './season/metrics';

/** What a player has entered about themselves. */
export interface Profile {
  displayName: string;
  /** 1 for men, 2 for women. Absent until the player has entered it, like the next four. */
  genderID?: number;
  /** The start of the birthday in UTC, in milliseconds. */
  bornAt?: number;
  subPositionID?: number;
  sportID?: number;
  /** Kilograms. */
  weight?: number;
  /** "1" for kilograms, "2" for pounds. */
  weightType: string;
  /** True for a player who takes no part in the leaderboards. */
  isPrivate: boolean;
  /** Whether the profile screen shows the player's team. */
  isTeamShown: boolean;
  units: Units;
  picture?: Buffer;
}

const firstProfile = ({ playerId, firstName, lastName }: Account): Profile => {
  const unknown = {
    displayName: `${firstName} ${lastName}`,
    weightType: '1',
    isPrivate: false,
    isTeamShown: false,
    units: DEFAULT_UNITS,
  };
  if (!hasSeason(playerId)) {
    return unknown;
  }
  const { isWoman, bornAt, subPositionId, sportId = SOCCER } = athleteOf(playerId);
  return {
    ...unknown,
    genderID: isWoman ? 2 : 1,
    bornAt,
    subPositionID: subPositionId,
    sportID: sportId,
    weight: isWoman ? 63 : 76,
    picture: photoOf(playerId),
  };
};

const profilesOf = perServer(() => new Map<number, Profile>());

/** The profile of an account. Changes to the returned object are kept. */
export const profileOf = (state: ServerState, account: Account) => {
  const profiles = profilesOf(state);
  const profile = profiles.get(account.playerId) ?? firstProfile(account);
  profiles.set(account.playerId, profile);
  return profile;
};

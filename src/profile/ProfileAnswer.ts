import * as v from 'valibot';
import { flag, maybe, numeric } from '@/core/data/readers';

/*
 * What the sign-up does not ask for it sends as 0, -1 or blanks, and the server may keep that until the player has told it.
 */
const told = maybe(v.pipe(numeric, v.minValue(1)));
const toldName = maybe(v.pipe(v.string(), v.trim(), v.nonEmpty()));

const Profile = v.looseObject({
  displayName: toldName,
  email: maybe(v.string()),
  /** Years. */
  age: maybe(numeric),
  position: maybe(v.string()),
  subPositionID: told,
  sportID: maybe(numeric),
  genderID: told,
  /** Unix seconds. */
  dateOfBirth: maybe(numeric),
  /** "Do MMMM YYYY". */
  dob: maybe(v.string()),
  /** Kilograms. */
  weight: told,
  /** "1" for kilograms, "2" for pounds. */
  weightType: maybe(v.pipe(v.union([v.string(), v.number()]), v.transform(String))),
  /** Hidden from the leaderboards. */
  isPrivate: flag,
  sessionCount: maybe(numeric),
  trainingCount: maybe(numeric),
  gameCount: maybe(numeric),
});

/** A player's profile as the server tells it. */
export const ProfileAnswer = v.pipe(
  Profile,
  v.transform(
    (profile): v.InferOutput<typeof Profile> =>
      // Who has told the rest may really be born on 1 January 1970.
      profile.genderID === undefined && profile.dateOfBirth === 0
        ? { ...profile, dateOfBirth: undefined, age: undefined }
        : profile,
  ),
);
export type ProfileAnswer = v.InferOutput<typeof ProfileAnswer>;

export const DigitalAgeAnswer = v.object({
  /** Years. */
  digitalAgeConsent: numeric,
});
export type DigitalAgeAnswer = v.InferOutput<typeof DigitalAgeAnswer>;

import * as v from 'valibot';
import { enteredNumber, flag, maybe, numeric } from '@/core/data/schemas';

/** A blank name counts as missing: the sign-up does not ask for one, and sends blanks in its place. */
const enteredName = maybe(v.pipe(v.string(), v.trim(), v.nonEmpty()));

const Profile = v.looseObject({
  displayName: enteredName,
  email: maybe(v.string()),
  /** Years. */
  age: maybe(numeric),
  position: maybe(v.string()),
  subPositionID: enteredNumber,
  sportID: enteredNumber,
  genderID: enteredNumber,
  /** Unix seconds. */
  dateOfBirth: maybe(numeric),
  /** "Do MMMM YYYY". */
  dob: maybe(v.string()),
  /** Kilograms. */
  weight: enteredNumber,
  /** "1" for kilograms, "2" for pounds. */
  weightType: maybe(v.pipe(v.union([v.string(), v.number()]), v.transform(String))),
  /** True for a player who is hidden in leaderboards. */
  isPrivate: flag,
  sessionCount: maybe(numeric),
  trainingCount: maybe(numeric),
  gameCount: maybe(numeric),
});

/** A player's profile as the server sends it. */
export const ProfileAnswer = v.pipe(
  Profile,
  v.transform(
    (profile): v.InferOutput<typeof Profile> =>
      // A birth date of 0 means "not entered" only while the gender is missing too. Otherwise the player may
      // really have been born on 1 January 1970.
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

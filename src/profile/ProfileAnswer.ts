import * as v from 'valibot';
import { flag, maybe, numeric } from '@/core/data/readers';

/** A player's profile as the server tells it. */
export const ProfileAnswer = v.looseObject({
  displayName: maybe(v.string()),
  email: maybe(v.string()),
  /** Years. */
  age: maybe(numeric),
  position: maybe(v.string()),
  subPositionID: maybe(numeric),
  sportID: maybe(numeric),
  genderID: maybe(numeric),
  /** Unix seconds. */
  dateOfBirth: maybe(numeric),
  /** "Do MMMM YYYY". */
  dob: maybe(v.string()),
  /** Kilograms. */
  weight: maybe(numeric),
  /** "1" for kilograms, "2" for pounds. */
  weightType: maybe(v.pipe(v.union([v.string(), v.number()]), v.transform(String))),
  /** Hidden from the leaderboards. */
  isPrivate: flag,
  sessionCount: maybe(numeric),
  trainingCount: maybe(numeric),
  gameCount: maybe(numeric),
});
export type ProfileAnswer = v.InferOutput<typeof ProfileAnswer>;

export const DigitalAgeAnswer = v.object({
  /** Years. */
  digitalAgeConsent: numeric,
});
export type DigitalAgeAnswer = v.InferOutput<typeof DigitalAgeAnswer>;

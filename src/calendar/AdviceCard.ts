import * as v from 'valibot';
import { listOf, maybe, numeric } from '@/core/data/schemas';

const text = maybe(v.string());

export const RecoveryExercise = v.object({
  activity: v.string(),
  title: text,
  duration: text,
  rep: text,
  imageUrl: text,
});
export type RecoveryExercise = v.InferOutput<typeof RecoveryExercise>;

/** A tip for recovering after a session. */
const RecoveryTip = v.object({
  cardType: v.pipe(numeric, v.literal(1)),
  title: text,
  description: text,
  tag: text,
  /** A web address, or the name of a picture inside the app. */
  imageUrl: text,
  /** Positive if the player found the tip helpful, negative if not. */
  playerRating: maybe(numeric),
});
export type RecoveryTip = v.InferOutput<typeof RecoveryTip>;

/** A suggested workout for recovering after a session. */
const RecoveryWorkout = v.object({
  cardType: v.pipe(numeric, v.literal(2)),
  activity: text,
  subHeading: text,
  duration: text,
  intensity: text,
  /** The heading above `within`. */
  timeframeHeading: text,
  within: text,
  tag: text,
  imageUrl: text,
  exercises: maybe(listOf(RecoveryExercise)),
});
export type RecoveryWorkout = v.InferOutput<typeof RecoveryWorkout>;

/** Advice on a session. The app shows only these two kinds of cards. */
export const AdviceCard = v.union([RecoveryTip, RecoveryWorkout]);
export type AdviceCard = v.InferOutput<typeof AdviceCard>;

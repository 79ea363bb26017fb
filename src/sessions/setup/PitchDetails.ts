import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/readers';

/** A pitch as the server knows it. What is not named here goes back as it came. */
export const PitchDetails = v.looseObject({
  pitchId: maybe(numeric),
  /** Metres. */
  maxLength: maybe(numeric),
  maxWidth: maybe(numeric),
});
export type PitchDetails = v.InferOutput<typeof PitchDetails>;

import * as v from 'valibot';
import { maybe, numberWhenTold, numeric } from '@/core/data/readers';

/**
 * A pitch as the server knows it. What is not named here goes back as it came. A damaged place would be replaced by a
 * likely one.
 */
export const PitchDetails = v.pipe(
  v.looseObject({
    pitchId: maybe(numeric),
    /** Metres. */
    maxLength: maybe(numeric),
    maxWidth: maybe(numeric),
    x: numberWhenTold,
    y: numberWhenTold,
    turn: numberWhenTold,
    length: numberWhenTold,
    width: numberWhenTold,
  }),
  v.check((pitch) => Object.keys(pitch).length > 0),
);
export type PitchDetails = v.InferOutput<typeof PitchDetails>;

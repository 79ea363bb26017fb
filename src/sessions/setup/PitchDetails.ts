import * as v from 'valibot';
import { maybe, numeric, whenTold } from '@/core/data/readers';

const told = whenTold(numeric);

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
    x: told,
    y: told,
    turn: told,
    length: told,
    width: told,
  }),
  v.check((pitch) => Object.keys(pitch).length > 0),
);
export type PitchDetails = v.InferOutput<typeof PitchDetails>;

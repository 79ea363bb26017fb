import * as v from 'valibot';
import { maybe, numeric, strictOptionalNumber } from '@/core/data/readers';

/**
 * A pitch on the server. Members that are not listed here are sent back unchanged. A damaged place makes the load
 * fail, since the app would otherwise replace it by a likely one.
 */
export const PitchDetails = v.pipe(
  v.looseObject({
    pitchId: maybe(numeric),
    /** Metres. */
    maxLength: maybe(numeric),
    maxWidth: maybe(numeric),
    x: strictOptionalNumber,
    y: strictOptionalNumber,
    turn: strictOptionalNumber,
    length: strictOptionalNumber,
    width: strictOptionalNumber,
  }),
  v.check((pitch) => Object.keys(pitch).length > 0),
);
export type PitchDetails = v.InferOutput<typeof PitchDetails>;

import * as v from 'valibot';
import { maybe, numeric, strictOptionalNumber } from '@/core/data/schemas';

/**
 * A pitch on the server. The app sends properties that are not listed here back unchanged. If the pitch's
 * place can't be read, the load fails, since the app would otherwise replace the place with an estimate.
 */
export const PitchDetails = v.pipe(
  v.looseObject({
    pitchId: maybe(numeric),
    /** The largest length and width of the pitch, in metres. */
    maxLength: maybe(numeric),
    maxWidth: maybe(numeric),
    x: strictOptionalNumber,
    y: strictOptionalNumber,
    turn: strictOptionalNumber,
    length: strictOptionalNumber,
    width: strictOptionalNumber,
  }),
  // All properties are optional, so an empty answer would otherwise count as a pitch.
  v.check((pitch) => Object.keys(pitch).length > 0),
);
export type PitchDetails = v.InferOutput<typeof PitchDetails>;

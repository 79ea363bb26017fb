import * as v from 'valibot';
import { parseData } from '@/core/data/parseData';
import { numeric } from '@/core/data/schemas';
import { GameFormatTypes } from '@/core/reference/gameFormats';
import type { PitchDetails } from '@/sessions/setup/PitchDetails';
import { fitPitch, usualPitchSize } from './fitPitch';
import { normalizeAngle, type Placement, type Point } from './placement';

/** The largest length and width in metres, if the server sends no limits. */
const DEFAULT_MAX_SIZE = 300;

const limitsOf = (pitch: PitchDetails | null) => ({
  maxLength: pitch?.maxLength || DEFAULT_MAX_SIZE,
  maxWidth: pitch?.maxWidth || DEFAULT_MAX_SIZE,
});

export const isTooBig = (placed: Pick<Placement, 'length' | 'width'>, pitch: PitchDetails | null) => {
  const { maxLength, maxWidth } = limitsOf(pitch);
  return placed.length > maxLength || placed.width > maxWidth;
};

const size = v.pipe(numeric, v.minValue(1));
const StoredPlacement = v.object({
  x: numeric,
  y: numeric,
  turn: v.pipe(numeric, v.transform(normalizeAngle)),
  length: size,
  width: size,
});

interface Match {
  sportId: number;
  gameFormatId: unknown;
}

/**
 * Returns the pitch's first place: where the player has placed it before or, without such a place, around their
 * track.
 */
export const startingPitch = (
  pitch: PitchDetails | null,
  places: readonly Point[],
  match: Match | null,
): Placement => {
  const stored = pitch?.x === undefined ? undefined : parseData(StoredPlacement, pitch);
  if (stored) {
    return stored;
  }
  const format = Number(match?.gameFormatId) || GameFormatTypes.ELEVEN_A_SIDE;
  const fitted = fitPitch(places, match ? usualPitchSize(match.sportId, format) : undefined);
  const { maxLength, maxWidth } = limitsOf(pitch);
  return {
    ...fitted,
    length: Math.min(fitted.length, maxLength),
    width: Math.min(fitted.width, maxWidth),
  };
};

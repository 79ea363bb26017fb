import { GameFormatTypes } from '@/core/reference/gameFormats';
import { SportIds } from '@/core/reference/sports';
import { extentOf } from './extentOf';
import { normalizeAngle, type Placement, type Point, rotatePoint } from './placement';

interface PitchSize {
  length: number;
  width: number;
}

const FULL_SIZES: Readonly<Record<number, PitchSize>> = {
  [SportIds.soccer]: { length: 105, width: 68 },
  [SportIds.rugby]: { length: 120, width: 70 },
  [SportIds.gaelicFootball]: { length: 140, width: 85 },
  [SportIds.hurling]: { length: 140, width: 85 },
  [SportIds.rugbyLeague]: { length: 116, width: 68 },
  [SportIds.hockey]: { length: 91, width: 55 },
  [SportIds.tennis]: { length: 24, width: 11 },
  [SportIds.lacrosse]: { length: 100, width: 55 },
  [SportIds.americanFootball]: { length: 110, width: 49 },
  [SportIds.aussieRules]: { length: 165, width: 135 },
  [SportIds.basketball]: { length: 28, width: 15 },
  [SportIds.volleyball]: { length: 18, width: 9 },
};

const SIZES_BY_FORMAT: Readonly<Record<number, PitchSize>> = {
  [GameFormatTypes.SEVEN_A_SIDE]: { length: 55, width: 37 },
  [GameFormatTypes.FIVE_A_SIDE]: { length: 37, width: 27 },
};

/** The usual size in metres of a pitch for matches; undefined for sports without one. */
export const usualPitchSize = (sportId: number, gameFormatId: number) =>
  (sportId === SportIds.soccer ? SIZES_BY_FORMAT[gameFormatId] : undefined) ?? FULL_SIZES[sportId];

/** The number of places that are used to find the pitch's direction. More would be slow on an old phone. */
const SAMPLES = 400;

const TURN_STEP = 2;
/** The directions to try, in degrees. 90 degrees are enough, since length and width can be swapped. */
const TURNS = Array.from({ length: 90 / TURN_STEP }, (_, step) => step * TURN_STEP);

/** Metres between the track and the pitch's edge. */
const EDGE_MARGIN = 1;

/** The smallest pitch in metres, for a player who hardly moved. */
const MIN_PITCH_SIZE: PitchSize = { length: 20, width: 12 };

/** The pitch that encloses a player's places most closely, but is no smaller than `usual`. */
export const fitPitch = (places: readonly Point[], usual = MIN_PITCH_SIZE): Placement => {
  const step = Math.ceil(places.length / SAMPLES);
  const samples = places.filter((_, index) => index % step === 0);
  const areas = TURNS.map((turn) => {
    const { width, height } = extentOf(samples, turn);
    return width * height;
  });
  const closest = areas.indexOf(Math.min(...areas)) * TURN_STEP;
  const { width, height } = extentOf(samples, closest);
  // The longer side is the pitch's length.
  const turn = width > height ? closest - 90 : closest;

  const extent = extentOf(places, turn);
  const middle = { x: extent.left + extent.width / 2, y: extent.top + extent.height / 2 };
  return {
    ...rotatePoint(middle, turn),
    turn: normalizeAngle(turn),
    length: Math.max(extent.height + 2 * EDGE_MARGIN, usual.length),
    width: Math.max(extent.width + 2 * EDGE_MARGIN, usual.width),
  };
};

import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/schemas';

export const Position = v.looseObject({ positionId: numeric, position: v.string() });
export type Position = v.InferOutput<typeof Position>;

const place = {
  subPositionId: numeric,
  /** 1 defence, 2 midfield, 3 attack, 4 goalkeeper. Not every list contains it. */
  positionId: maybe(numeric),
  /** The place in a formation, as a share of the pitch. */
  x: maybe(numeric),
  y: maybe(numeric),
};

export const SubPosition = v.object({ ...place, subPosition: v.string() });
export type SubPosition = v.InferOutput<typeof SubPosition>;

/** The list of a single sport contains the name under `position` instead of `subPosition`. */
export const SubPositionOfSport = v.union([
  v.pipe(
    v.object({ ...place, position: v.string() }),
    v.transform(({ position, ...rest }): SubPosition => ({ ...rest, subPosition: position })),
  ),
  SubPosition,
]);

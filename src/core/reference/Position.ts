import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/readers';

export const Position = v.looseObject({ positionId: numeric, position: v.string() });
export type Position = v.InferOutput<typeof Position>;

const place = {
  subPositionId: numeric,
  /** 1 defence, 2 midfield, 3 attack, 4 goalkeeper. Not every list tells it. */
  positionId: maybe(numeric),
  /** Where a formation draws it, as a share of the pitch. */
  x: maybe(numeric),
  y: maybe(numeric),
};

export const SubPosition = v.object({ ...place, subPosition: v.string() });
export type SubPosition = v.InferOutput<typeof SubPosition>;

/** The list of one sport has the shown name under `position`. */
export const SubPositionOfSport = v.union([
  v.pipe(
    v.object({ ...place, position: v.string() }),
    v.transform(({ position, ...rest }): SubPosition => ({ ...rest, subPosition: position })),
  ),
  SubPosition,
]);

import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/readers';

export const Position = v.looseObject({ positionId: numeric, position: v.string() });
export type Position = v.InferOutput<typeof Position>;

export const SubPosition = v.looseObject({
  subPositionId: numeric,
  /** 1 defence, 2 midfield, 3 attack, 4 goalkeeper. */
  positionId: numeric,
  subPosition: v.string(),
  /** The same text, under the key that pickers read. */
  position: maybe(v.string()),
  /** Where a formation draws it, as a share of the pitch. */
  x: maybe(numeric),
  y: maybe(numeric),
});
export type SubPosition = v.InferOutput<typeof SubPosition>;

import * as v from 'valibot';
import { numeric } from '@/core/data/readers';

/** Where a player was all through a session. */
export const Recording = v.object({
  /** Milliseconds, a wall-clock time carried as UTC. */
  startedAt: numeric,
  secondsBetween: numeric,
  /** Metres east and south of a point that is fixed to the ground. */
  places: v.custom<[east: number, south: number][]>((value) => Array.isArray(value)),
});
export type Recording = v.InferOutput<typeof Recording>;

import * as v from 'valibot';
import { flag, maybe, numeric } from '@/core/data/schemas';

/** A synced session without type, sport and times, as the server lists it. */
export const ServerUnsetSession = v.object({
  deviceSessionID: numeric,
  /** Milliseconds, a wall-clock time stored as if it were UTC. */
  startTime: numeric,
  sessionType: maybe(numeric),
  title: maybe(v.string()),
  isBenchmark: flag,
});
export type ServerUnsetSession = v.InferOutput<typeof ServerUnsetSession>;

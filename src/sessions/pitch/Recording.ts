import * as v from 'valibot';
import { numeric } from '@/core/data/schemas';

type Place = [east: number, south: number];

const isPlace = (place: unknown): place is Place =>
  Array.isArray(place) && Number.isFinite(place[0]) && Number.isFinite(place[1]);

/** Replaces a damaged place with the place before it, since a place's index in the list gives its time. */
const fillGaps = (places: unknown[]) => {
  let last = places.find(isPlace);
  return places.flatMap((place): Place[] => {
    last = isPlace(place) ? place : last;
    return last ? [last] : [];
  });
};

/** The places of a player during a session, recorded at regular intervals. */
export const Recording = v.object({
  /** Milliseconds, a wall-clock time stored as if it were UTC. */
  startedAt: numeric,
  secondsBetween: numeric,
  /** Metres east and south of a point that is fixed to the ground. */
  places: v.pipe(v.custom<unknown[]>(Array.isArray), v.transform(fillGaps)),
});
export type Recording = v.InferOutput<typeof Recording>;

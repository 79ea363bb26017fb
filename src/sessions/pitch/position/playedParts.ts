import type { FormValues } from '@/common/forms/Forms';
import { MILLIS_IN_SECOND } from '@/core/time/time';
import type { Recording } from '@/sessions/pitch/Recording';
import { endOf, timeInSession } from '@/sessions/setup/entries/sessionTimes';
import type { SetupRecord } from '@/sessions/setup/SetupRecord';
import type { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';
import type { Point } from './placement';

type Entries = FormValues<typeof SESSION_SETUP_FORM>;

const enteredTimes = (entries: Entries, isMatch: boolean) =>
  isMatch
    ? [
        [entries.firstHalfStartTime, entries.firstHalfDuration],
        [entries.secondHalfStartTime, entries.secondHalfDuration],
      ]
    : [[entries.trainingStartTime, entries.trainingDuration]];

/**
 * The places that were recorded during each half or the training, since the warm-up and the break may have been off
 * the pitch. Returns all places if none was recorded at the times that the player has entered.
 */
export const playedParts = (
  { startedAt, secondsBetween, places }: Recording,
  session: SetupRecord,
  entries: Entries,
  isMatch: boolean,
): Point[][] => {
  const timedPlaces = places.map(([x, y], index) => ({
    x,
    y,
    time: startedAt + index * secondsBetween * MILLIS_IN_SECOND,
  }));
  const parts = enteredTimes(entries, isMatch).map(([start, duration]) => {
    if (!start) {
      return [];
    }
    const [from, to] = [timeInSession(session, start), endOf(session, start, duration)];
    return timedPlaces.filter(({ time }) => time >= from && time < to);
  });
  return parts.some((part) => part.length > 0) ? parts : [timedPlaces];
};

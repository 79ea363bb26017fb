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
 * The places of each half or of the training, by the times that the player has entered, since warm-up and break
 * don't show where the pitch lies. All places, if none was recorded in these times.
 */
export const playedParts = (
  { startedAt, secondsBetween, places }: Recording,
  session: SetupRecord,
  entries: Entries,
  isMatch: boolean,
): Point[][] => {
  const moments = places.flatMap(([x, y], index) =>
    Number.isFinite(x) && Number.isFinite(y)
      ? [{ x, y, time: startedAt + index * secondsBetween * MILLIS_IN_SECOND }]
      : [],
  );
  const parts = enteredTimes(entries, isMatch).map(([start, duration]) => {
    if (!start) {
      return [];
    }
    const [from, to] = [timeInSession(session, start), endOf(session, start, duration)];
    return moments.filter(({ time }) => time >= from && time < to);
  });
  return parts.some((part) => part.length > 0) ? parts : [moments];
};

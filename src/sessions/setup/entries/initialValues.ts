import { isGame } from '@/calendar/SessionTypes';
import type { FormValues } from '@/common/forms/Forms';
import type { Validator } from '@/common/forms/Validator';
import type { SubPosition } from '@/core/reference/Position';
import { mayBelongToSport } from '@/core/reference/positions';
import { MILLIS_IN_MINUTE, timestampToMillis, timestampToMinutesStart } from '@/core/time/time';
import { formatDateFromUnix, timeOfDay } from '@/i18n/format';
import type { SetupRecord } from '@/sessions/setup/SetupRecord';
import type { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';
import { endOf, timeInSession } from './sessionTimes';
import { trainingRules } from './timeRules';

/*
 * The initial values of each step, so that most players only need to confirm them. None may break a rule, since a
 * field shows what is wrong only after it was touched.
 */

type Entries = FormValues<typeof SESSION_SETUP_FORM>;

const passes = (rules: readonly Validator[], value: string) => rules.every((rule) => !rule(value, {}));

const storedTime = (seconds: number | undefined) =>
  seconds === undefined ? undefined : timeOfDay(timestampToMillis(seconds));

/** Whole minutes from a time of day to the end of the recording. */
const minutesLeft = (session: SetupRecord, time: string) => {
  const lastMinute = timestampToMinutesStart(session.sessionTimestampEnd);
  return Math.ceil((lastMinute - timeInSession(session, time)) / MILLIS_IN_MINUTE);
};

const durationText = (minutes: number | undefined) =>
  minutes === undefined || minutes < 0 ? undefined : String(Math.floor(minutes));

const nameOf = (session: SetupRecord) =>
  // A session that was a test or a match must not keep its old name when it becomes a training.
  session.isBenchmark || isGame(session)
    ? formatDateFromUnix(session.sessionTimestampStart, 'MMMM DD, YYYY')
    : session.title;

export const initialTrainingValues = (session: SetupRecord, isEditExisting: boolean): Entries => {
  const stored = isEditExisting ? storedTime(session.trainingStartTime) : undefined;
  const trainingStartTime =
    stored && passes(trainingRules(session).trainingStartTime, stored)
      ? stored
      : timeOfDay(session.sessionTimestampStart);
  const minutes = Math.min(session.trainingDuration ?? 0, minutesLeft(session, trainingStartTime));
  return {
    sessionName: nameOf(session),
    trainingStartTime,
    // A training can't last 0 minutes, but a half can, for a player who was not on the pitch.
    trainingDuration: minutes > 0 ? durationText(minutes) : undefined,
  };
};

/** The server sends a negative number if no score was entered. */
const goalsText = (goals = 0) => String(Math.max(0, goals));

/** A match that is edited begins with its stored values, and a new one with those of the planned match. */
export const initialMatchValues = (session: SetupRecord, isEditExisting: boolean): Entries => {
  const stored = isEditExisting && isGame(session) ? session : undefined;
  const planned = isEditExisting ? undefined : session.plannedSession;
  const { gameFormatId, opponentName } = stored ?? planned ?? {};
  return {
    gameFormatId,
    opponentName,
    youScore: goalsText(stored?.ourGoals),
    opponentScore: goalsText(stored?.theirGoals),
  };
};

/** The stored halves or, without them, a first half that begins with the recording. */
const storedHalves = (session: SetupRecord): Entries => {
  const { firstHalfStartTime, secondHalfStartTime } = session;
  if (!isGame(session) || firstHalfStartTime === undefined || secondHalfStartTime === undefined) {
    return { firstHalfStartTime: timeOfDay(session.sessionTimestampStart) };
  }
  return {
    firstHalfStartTime: storedTime(firstHalfStartTime),
    firstHalfDuration: durationText(session.firstHalfDuration),
    secondHalfStartTime: storedTime(secondHalfStartTime),
    secondHalfDuration: durationText(session.secondHalfDuration),
  };
};

/** The player's entries for the first half so far. */
type FirstHalf = Pick<Entries, 'firstHalfStartTime' | 'firstHalfDuration'>;

/** The second half begins at the end of the first one, unless a later start is stored. */
export const initialHalfValues = (
  session: SetupRecord,
  isEditExisting: boolean,
  entered: FirstHalf = {},
): Entries => {
  const stored = storedHalves(session);
  const storedStart = stored.secondHalfStartTime;

  const kickOff = entered.firstHalfStartTime || stored.firstHalfStartTime || '';
  const duration = entered.firstHalfDuration ?? stored.firstHalfDuration;
  const firstHalfEnd = duration ? endOf(session, kickOff, duration) : undefined;
  const hasLaterStart =
    storedStart !== undefined &&
    firstHalfEnd !== undefined &&
    timeInSession(session, storedStart) >= firstHalfEnd;

  const wasSetUp = isEditExisting || storedStart !== undefined;
  return {
    ...stored,
    secondHalfStartTime: firstHalfEnd === undefined || hasLaterStart ? storedStart : timeOfDay(firstHalfEnd),
    isUsingGameActivity: isGame(session) && wasSetUp && session.isUsingGameActivity,
  };
};

interface PositionContext {
  isMatch: boolean;
  isEditExisting: boolean;
  sportId: number | undefined;
  /** The positions of the sport; undefined until they have loaded. */
  positions: readonly SubPosition[] | undefined;
  profile: { sportID?: number; subPositionID?: number } | null;
}

/** The position that is selected at first; undefined when the player has to choose one. */
export const initialPosition = (
  session: SetupRecord,
  { isMatch, isEditExisting, sportId, positions, profile }: PositionContext,
) => {
  const ifInSport = (id: number | undefined) => (mayBelongToSport(positions, id) ? id : undefined);
  if (isMatch || sportId === profile?.sportID) {
    const stored = isMatch && isEditExisting && isGame(session) ? session.subPositionId : undefined;
    return ifInSport(stored ?? profile?.subPositionID);
  }
  // A session without a title was never set up, so its position is not the player's choice.
  if (!session.title) {
    return undefined;
  }
  const inSameLine = positions?.find(
    ({ positionId }) => positionId !== undefined && positionId === session.positionID,
  );
  return ifInSport(session.subPositionId) ?? inSameLine?.subPositionId;
};

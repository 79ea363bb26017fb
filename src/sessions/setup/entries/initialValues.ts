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
  const { trainingDuration } = session;
  return {
    sessionName: nameOf(session),
    trainingStartTime,
    trainingDuration: durationText(
      (trainingDuration && Math.min(trainingDuration, minutesLeft(session, trainingStartTime))) || undefined,
    ),
  };
};

/** The server sends a negative number if no score was entered. */
const goalsText = (goals = 0) => String(Math.max(0, goals));

export const initialMatchValues = (session: SetupRecord, isEditExisting: boolean): Entries => {
  const isStored = isEditExisting && isGame(session);
  const { gameFormatId, opponentName } =
    (isStored ? session : !isEditExisting && session.plannedSession) || {};
  return {
    gameFormatId,
    opponentName,
    youScore: goalsText(isStored ? session.ourGoals : undefined),
    opponentScore: goalsText(isStored ? session.theirGoals : undefined),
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
  const { firstHalfStartTime, secondHalfStartTime } = session;
  const hasHalves = firstHalfStartTime !== undefined && secondHalfStartTime !== undefined;
  const isStored = isGame(session) && (isEditExisting || hasHalves);
  const stored: Entries =
    isStored && hasHalves
      ? {
          firstHalfStartTime: storedTime(firstHalfStartTime),
          firstHalfDuration: durationText(session.firstHalfDuration),
          secondHalfStartTime: storedTime(secondHalfStartTime),
          secondHalfDuration: durationText(session.secondHalfDuration),
        }
      : { firstHalfStartTime: timeOfDay(session.sessionTimestampStart) };

  const kickOff = entered.firstHalfStartTime || stored.firstHalfStartTime || '';
  const duration = entered.firstHalfDuration ?? stored.firstHalfDuration;
  const firstHalfEnd = duration ? endOf(session, kickOff, duration) : undefined;
  const second = stored.secondHalfStartTime;
  const isFollowing =
    firstHalfEnd !== undefined && !(second && timeInSession(session, second) >= firstHalfEnd);
  return {
    ...stored,
    secondHalfStartTime: isFollowing ? timeOfDay(firstHalfEnd) : second,
    isUsingGameActivity: isStored && session.isUsingGameActivity,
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
  if (isMatch || sportId === profile?.sportID) {
    const isStored = isMatch && isEditExisting && isGame(session);
    const initial = (isStored ? session.subPositionId : undefined) ?? profile?.subPositionID;
    return initial !== undefined && mayBelongToSport(positions, initial) ? initial : undefined;
  }
  // A session without a title was never set up, so its position is not the player's choice.
  if (!session.title) {
    return undefined;
  }
  return session.subPositionId !== undefined && mayBelongToSport(positions, session.subPositionId)
    ? session.subPositionId
    : positions?.find(({ positionId }) => positionId !== undefined && positionId === session.positionID)
        ?.subPositionId;
};

import { SessionTypes } from '@/calendar/SessionTypes';
import type { FormValues } from '@/common/forms/Forms';
import { GameFormatTypes } from '@/core/reference/gameFormats';
import type { SubPosition } from '@/core/reference/Position';
import { getSubPositionIDFromFrontendID } from '@/core/reference/positions';
import { isSoccerFromSportId } from '@/core/reference/sports';
import { getMillisFromMinutes, MILLIS_IN_SECOND } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { type ChosenType, NO_PITCH } from '@/sessions/setup/sessionSetupSlice';
import type { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';
import { type RecordedTime, timeInSession } from './sessionTimes';

type Entries = FormValues<typeof SESSION_SETUP_FORM>;

interface Setup extends ChosenType {
  session: RecordedTime;
  positions: readonly SubPosition[] | undefined;
  playerId: number;
  pitchId: number;
  /** Null if the player has never set the direction of play. */
  isDirectionPlayUp: number | null;
}

const sentTime = (session: RecordedTime, time: string | undefined) => {
  if (!time) {
    throw new Error('A time is missing in the set-up');
  }
  return Math.floor(timeInSession(session, time) / MILLIS_IN_SECOND) * MILLIS_IN_SECOND;
};

const sentDuration = (minutes: string | undefined) => getMillisFromMinutes(minutes) ?? null;

const matchFields = (session: RecordedTime, values: Entries) => ({
  // Only soccer has several formats. Other sports are sent with the usual one.
  gameFormatId:
    (isSoccerFromSportId(values.sportId) ? values.gameFormatId : undefined) ?? GameFormatTypes.ELEVEN_A_SIDE,
  opponentName: values.opponentName,
  ourGoals: values.youScore,
  theirGoals: values.opponentScore,
  title: `${translate('common.vs')} ${values.opponentName}`,
  firstHalfStartTime: sentTime(session, values.firstHalfStartTime),
  firstHalfDuration: sentDuration(values.firstHalfDuration),
  secondHalfStartTime: sentTime(session, values.secondHalfStartTime),
  secondHalfDuration: sentDuration(values.secondHalfDuration),
  isUsingGameActivity: values.isUsingGameActivity,
});

const trainingFields = (session: RecordedTime, values: Entries, isBenchmark: boolean) => ({
  isBenchmark,
  title: isBenchmark ? translate('common.Benchmark Test') : values.sessionName,
  trainingStartTime: sentTime(session, values.trainingStartTime),
  trainingDuration: sentDuration(values.trainingDuration),
});

/** The body of the request that saves a set-up. Unlike in the session's record, all times are in milliseconds. */
export const setupRequest = (values: Entries, setup: Setup) => {
  const { session, sessionType, isBenchmark, positions, pitchId } = setup;
  const { positionId, subPositionId } = getSubPositionIDFromFrontendID(positions, {
    // If the sport has no positions, the form may still contain a position of another sport.
    subPositionId: positions?.length === 0 ? undefined : values.subPositionId,
    positionId: undefined,
  });
  return {
    sessionType,
    // No pitch has the id 0.
    pitchId: pitchId || NO_PITCH,
    playerId: setup.playerId,
    isDirectionPlayUp: setup.isDirectionPlayUp,
    isUsingHealthKit: values.isUsingHealthKit,
    sportID: values.sportId,
    positionID: positionId,
    subPositionId,
    ...(sessionType === SessionTypes.game
      ? matchFields(session, values)
      : trainingFields(session, values, isBenchmark)),
  };
};

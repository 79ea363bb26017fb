import type { Validator } from '@/common/forms/Validator';
import { numericAppendCustomError, required } from '@/common/forms/validators';
import { MILLIS_IN_MINUTE, MILLIS_IN_SECOND, timestampToMinutesStart } from '@/core/time/time';
import { timeOfDay } from '@/i18n/format';
import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import { endOf, MINUTE_MARK, minutesIn, type RecordedTime, timeInSession } from './sessionTimes';

const messageWithTime = (key: TranslationKey, timestamp: number) =>
  `${translate(key)} ${timeOfDay(timestamp)}`;

const startedAtMessage = ({ sessionTimestampStart }: RecordedTime) =>
  messageWithTime('sessionSetupTrainingTimesScreen.Session started at', sessionTimestampStart);
const endedAtMessage = ({ sessionTimestampEnd }: RecordedTime) =>
  messageWithTime('sessionSetupTrainingTimesScreen.Session ended at', sessionTimestampEnd);

const toSecond = (ms: number) => Math.floor(ms / MILLIS_IN_SECOND);

const isAfterEnd = (timestamp: number, { sessionTimestampEnd }: RecordedTime) =>
  toSecond(timestamp) > toSecond(sessionTimestampEnd);

const enteredOrSessionStart = (session: RecordedTime, enteredTime: unknown) =>
  String(enteredTime || timeOfDay(session.sessionTimestampStart));

const durationRules = () => {
  const question = translate('common.How long was it?').toUpperCase();
  return [required, numericAppendCustomError(question, MINUTE_MARK)];
};

const requireDuration = (minutes: number) =>
  minutes > 0 ? undefined : translate('common.How long was it?').toUpperCase();

/*
 * A validator returns an error message, or undefined if the value is valid. So `isTrainingStartValid` returns nothing
 * for a valid start.
 */

/** The validators for the times of a training. */
export const trainingRules = (session: RecordedTime) => {
  const isTrainingStartValid: Validator = (value) => {
    const start = timeInSession(session, String(value));
    if (toSecond(start) < toSecond(session.sessionTimestampStart)) {
      return startedAtMessage(session);
    }
    return isAfterEnd(start, session) ? endedAtMessage(session) : undefined;
  };

  const checkTrainingLength: Validator = (value) => requireDuration(minutesIn(value));

  /** The training may end at any time within the recording's last minute. */
  const isTrainingDurationValid: Validator = (value, { trainingStartTime }) => {
    const end = endOf(session, enteredOrSessionStart(session, trainingStartTime), value);
    return timestampToMinutesStart(end) > timestampToMinutesStart(session.sessionTimestampEnd)
      ? endedAtMessage(session)
      : undefined;
  };

  return {
    trainingStartTime: [required, isTrainingStartValid],
    trainingDuration: [...durationRules(), checkTrainingLength, isTrainingDurationValid],
  };
};

/** The validators for the halves of a match. The second half may end after the recording. */
export const matchRules = (session: RecordedTime) => {
  const sessionStart = timestampToMinutesStart(session.sessionTimestampStart);
  const sessionEnd = timestampToMinutesStart(session.sessionTimestampEnd);

  /** The half may begin a minute before the recording, since players may switch their pod on late. */
  const isFirstHalfValid: Validator = (value) => {
    const kickOff = timestampToMinutesStart(timeInSession(session, String(value)) + MILLIS_IN_MINUTE);
    if (kickOff >= sessionEnd) {
      return endedAtMessage(session);
    }
    return kickOff < sessionStart ? startedAtMessage(session) : undefined;
  };

  const isFirstHalfTooLong: Validator = (value, { firstHalfStartTime }) => {
    const end = endOf(session, enteredOrSessionStart(session, firstHalfStartTime), value);
    return timestampToMinutesStart(end) >= sessionEnd ? endedAtMessage(session) : undefined;
  };

  const isSecondHalfValid: Validator = (value, { firstHalfStartTime, firstHalfDuration }) => {
    const start = timeInSession(session, String(value));
    const firstHalfEnd = endOf(
      session,
      enteredOrSessionStart(session, firstHalfStartTime),
      firstHalfDuration,
    );
    if (start < firstHalfEnd) {
      return messageWithTime('sessionSetupFirstHalfScreen.First half ended at', firstHalfEnd);
    }
    return isAfterEnd(start, session) ? endedAtMessage(session) : undefined;
  };

  /** The halves only need to last a minute together, since a player may have played in just one of them. */
  const checkMatchLength: Validator = (value, { firstHalfDuration }) =>
    requireDuration(minutesIn(firstHalfDuration) + minutesIn(value));

  return {
    firstHalfStartTime: [required, isFirstHalfValid],
    firstHalfDuration: [...durationRules(), isFirstHalfTooLong],
    secondHalfStartTime: [required, isSecondHalfValid],
    secondHalfDuration: [...durationRules(), checkMatchLength],
  };
};

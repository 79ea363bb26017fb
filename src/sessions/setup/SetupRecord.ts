import * as v from 'valibot';
import { numeric, whenTold } from '@/core/data/readers';
import { SessionRecord } from '@/sessions/details/SessionRecord';

const text = whenTold(v.string());
const told = whenTold(numeric);

/** What the steps begin with and the set-up sends back: a damaged entry would be saved as one that was never made. */
const entries = {
  sessionType: told,
  title: text,
  sportID: told,
  subPositionId: told,
  gameFormatId: told,
  opponentName: text,
  ourGoals: told,
  theirGoals: told,
  firstHalfStartTime: told,
  firstHalfDuration: told,
  secondHalfStartTime: told,
  secondHalfDuration: told,
  trainingStartTime: told,
  trainingDuration: told,
  pitchId: told,
  isDirectionPlayUp: told,
};

/** All entries are checked against the time in which the pod recorded, so that none can be made without it. */
export const SetupRecord = v.pipe(
  v.looseObject({
    ...SessionRecord.entries,
    ...entries,
    sessionTimestampStart: numeric,
    sessionTimestampEnd: numeric,
  }),
  v.check(({ sessionTimestampStart, sessionTimestampEnd }) => sessionTimestampEnd > sessionTimestampStart),
);
export type SetupRecord = v.InferOutput<typeof SetupRecord>;

import * as v from 'valibot';
import { anyRecord, numberWhenTold, numeric, whenTold } from '@/core/data/readers';
import { direction, SessionRecord } from '@/sessions/details/SessionRecord';

const text = whenTold(v.string());

/** What the steps begin with and the set-up sends back. */
const Entries = v.object({
  sessionType: numberWhenTold,
  title: text,
  sportID: numberWhenTold,
  subPositionId: numberWhenTold,
  gameFormatId: numberWhenTold,
  opponentName: text,
  ourGoals: numberWhenTold,
  theirGoals: numberWhenTold,
  firstHalfStartTime: numberWhenTold,
  firstHalfDuration: numberWhenTold,
  secondHalfStartTime: numberWhenTold,
  secondHalfDuration: numberWhenTold,
  trainingStartTime: numberWhenTold,
  trainingDuration: numberWhenTold,
  pitchId: numberWhenTold,
  isDirectionPlayUp: whenTold(direction),
});

/** All entries are checked against the time in which the pod recorded, so that none can be made without it. */
export const SetupRecord = v.pipe(
  anyRecord,
  v.transform((session): unknown => ({ ...session, isDamaged: !v.is(Entries, session) })),
  v.looseObject({
    ...SessionRecord.entries,
    sessionTimestampStart: numeric,
    sessionTimestampEnd: numeric,
    /** An entry that was made can't be read, and would be saved as one that was never made. */
    isDamaged: v.boolean(),
  }),
  v.check(({ sessionTimestampStart, sessionTimestampEnd }) => sessionTimestampEnd > sessionTimestampStart),
);
export type SetupRecord = v.InferOutput<typeof SetupRecord>;

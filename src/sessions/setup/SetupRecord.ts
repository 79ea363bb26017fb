import * as v from 'valibot';
import { anyRecord, numberWhenTold, numeric, whenTold } from '@/core/data/readers';
import { direction, SessionRecord } from '@/sessions/details/SessionRecord';

const text = whenTold(v.string());

/** The entries that the steps show at first and that the set-up sends back. */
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

/** A session's record for its set-up. Start and end are required, since all entries are checked against them. */
export const SetupRecord = v.pipe(
  anyRecord,
  v.transform((session): unknown => ({ ...session, isDamaged: !v.is(Entries, session) })),
  v.looseObject({
    ...SessionRecord.entries,
    sessionTimestampStart: numeric,
    sessionTimestampEnd: numeric,
    /** Whether an entry can't be read. Saving the set-up would then delete it. */
    isDamaged: v.boolean(),
  }),
  v.check(({ sessionTimestampStart, sessionTimestampEnd }) => sessionTimestampEnd > sessionTimestampStart),
);
export type SetupRecord = v.InferOutput<typeof SetupRecord>;

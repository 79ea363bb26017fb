import * as v from 'valibot';
import { anyRecord, numeric, strictOptional, strictOptionalNumber } from '@/core/data/schemas';
import { direction, SessionRecord } from '@/sessions/details/SessionRecord';

const text = strictOptional(v.string());

/** The entries that players can change in the set-up. Saving it sends them back to the server. */
const Entries = v.object({
  sessionType: strictOptionalNumber,
  title: text,
  sportID: strictOptionalNumber,
  subPositionId: strictOptionalNumber,
  gameFormatId: strictOptionalNumber,
  opponentName: text,
  ourGoals: strictOptionalNumber,
  theirGoals: strictOptionalNumber,
  firstHalfStartTime: strictOptionalNumber,
  firstHalfDuration: strictOptionalNumber,
  secondHalfStartTime: strictOptionalNumber,
  secondHalfDuration: strictOptionalNumber,
  trainingStartTime: strictOptionalNumber,
  trainingDuration: strictOptionalNumber,
  pitchId: strictOptionalNumber,
  isDirectionPlayUp: strictOptional(direction),
});

/**
 * The record of a session that is being set up. Its start and end are required, since all times are checked against
 * them.
 */
export const SetupRecord = v.pipe(
  anyRecord,
  v.transform((session): unknown => ({ ...session, isDamaged: !v.is(Entries, session) })),
  v.looseObject({
    ...SessionRecord.entries,
    sessionTimestampStart: numeric,
    sessionTimestampEnd: numeric,
    /** True if an entry can't be read. Saving the set-up would delete that entry. */
    isDamaged: v.boolean(),
  }),
  v.check(({ sessionTimestampStart, sessionTimestampEnd }) => sessionTimestampEnd > sessionTimestampStart),
);
export type SetupRecord = v.InferOutput<typeof SetupRecord>;

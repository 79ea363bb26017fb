import * as v from 'valibot';
import { numeric } from '@/core/data/readers';
import { SessionRecord } from '@/sessions/details/SessionRecord';

/** All entries are checked against the time in which the pod recorded, so that none can be made without it. */
export const SetupRecord = v.pipe(
  v.looseObject({ ...SessionRecord.entries, sessionTimestampStart: numeric, sessionTimestampEnd: numeric }),
  v.check(({ sessionTimestampStart, sessionTimestampEnd }) => sessionTimestampEnd > sessionTimestampStart),
);
export type SetupRecord = v.InferOutput<typeof SetupRecord>;

import type { SessionRecord } from './SessionRecord';
import type { SessionSets } from './sessionDetailsSlice';

const GAME = 1;

/** Where the session's record is missing, its halves tell that it was a match. */
export const isGameSession = ({ sessionMetaDetails, distanceData }: SessionSets) =>
  sessionMetaDetails ? sessionMetaDetails.sessionType === GAME : Boolean(distanceData?.firstHalf);

/** Such as "2 - 1"; empty without one. */
export const scoreOf = ({ ourGoals = -1, theirGoals = -1 }: Partial<SessionRecord>) =>
  ourGoals > -1 && theirGoals > -1 ? `${ourGoals} - ${theirGoals}` : '';

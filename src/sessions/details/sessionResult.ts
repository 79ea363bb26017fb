import type { SessionSets } from './sessionDetailsSlice';

const GAME = 1;

/** Where the session's record is missing, its halves tell that it was a match. */
export const isGameSession = ({ sessionMetaDetails, distanceData }: SessionSets) =>
  sessionMetaDetails ? sessionMetaDetails.sessionType === GAME : Boolean(distanceData?.firstHalf);

import { isGame } from '@/calendar/SessionTypes';
import type { SessionSets } from './sessionDetailsSlice';

/** Where the session's record is missing, its halves tell that it was a match. */
export const isGameSession = ({ sessionMetaDetails, distanceData }: SessionSets) =>
  sessionMetaDetails ? isGame(sessionMetaDetails) : Boolean(distanceData?.firstHalf);

import { isGame } from '@/calendar/SessionTypes';
import type { SessionSets } from './sessionDetailsSlice';

/** Without the session's record, figures for a first half show that it was a match. */
export const isGameSession = ({ sessionMetaDetails, distanceData }: SessionSets) =>
  sessionMetaDetails ? isGame(sessionMetaDetails) : Boolean(distanceData?.firstHalf);

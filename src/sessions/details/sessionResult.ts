import { isGame } from '@/calendar/SessionTypes';
import type { SessionData } from './sessionDetailsSlice';

/** Without the session's record, figures for a first half show that it was a match. */
export const isGameSession = ({ sessionMetaDetails, distanceData }: SessionData) =>
  sessionMetaDetails ? isGame(sessionMetaDetails) : Boolean(distanceData?.firstHalf);

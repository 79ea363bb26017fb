import { isGame } from '@/calendar/SessionTypes';
import type { SessionData } from './sessionDetailsSlice';

/** Until the session's record has loaded, figures for a first half show that the session was a match. */
export const isGameSession = ({ sessionMetaDetails, distanceData }: SessionData) =>
  sessionMetaDetails ? isGame(sessionMetaDetails) : Boolean(distanceData?.firstHalf);

import { isFromCache } from '@/core/api/answers/answerAge';
import { load } from '@/core/api/answers/load';
import { GET_SESSION_SPORTS, SESSION_CARDS } from '@/core/api/endpoints';
import { cacheAnswer } from '@/core/api/offlineCache';
import { listOf } from '@/core/data/schemas';
import { SessionCards, SessionSport } from './SessionListEntry';
import { GET_SESSION_CARDS_SUCCESS, GET_SESSION_SPORTS_SUCCESS } from './sessionListSlice';

/** The phone's cache may refuse a longer list, so only the newest sessions are stored. */
const MAX_CACHED = 1000;

const cacheNewest = ({ sessionCards }: SessionCards) => {
  const newest = [...sessionCards].sort((a, b) => b.timestampStart - a.timestampStart).slice(0, MAX_CACHED);
  cacheAnswer(SESSION_CARDS, { status: 200, data: { sessionCards: newest } });
};

export const getSessionCards = () =>
  load(SESSION_CARDS, SessionCards, (answer, request) => {
    if (answer.sessionCards.length > MAX_CACHED && !isFromCache(request)) {
      cacheNewest(answer);
    }
    return GET_SESSION_CARDS_SUCCESS(answer);
  });

/** Loads the sports in which the user has sessions. */
export const getUserSessionSports = (userId: number) =>
  load(GET_SESSION_SPORTS({ userId }), listOf(SessionSport), GET_SESSION_SPORTS_SUCCESS);

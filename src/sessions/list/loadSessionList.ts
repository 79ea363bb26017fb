import { isFromCache } from '@/core/api/answers/answerAge';
import { load } from '@/core/api/answers/load';
import { GET_SESSION_SPORTS, SESSION_CARDS } from '@/core/api/endpoints';
import { cacheAnswer } from '@/core/api/offlineCache';
import { listOf } from '@/core/data/readers';
import { SessionCards, SessionSport } from './SessionListEntry';
import { GET_SESSION_CARDS_SUCCESS, GET_SESSION_SPORTS_SUCCESS } from './sessionListSlice';

/** The largest number of sessions that the phone's cache keeps. */
const MAX_STORED = 1000;

const keepNewest = ({ sessionCards }: SessionCards) => {
  const newest = [...sessionCards].sort((a, b) => b.timestampStart - a.timestampStart).slice(0, MAX_STORED);
  cacheAnswer(SESSION_CARDS, { status: 200, data: { sessionCards: newest } });
};

export const getSessionCards = () =>
  load(SESSION_CARDS, SessionCards, (answer, request) => {
    if (answer.sessionCards.length > MAX_STORED && !isFromCache(request)) {
      keepNewest(answer);
    }
    return GET_SESSION_CARDS_SUCCESS(answer);
  });

/** Loads the sports in which the user has sessions. */
export const getUserSessionSports = (userId: number) =>
  load(GET_SESSION_SPORTS({ userId }), listOf(SessionSport), GET_SESSION_SPORTS_SUCCESS);

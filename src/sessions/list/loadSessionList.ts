import { load } from '@/core/api/answers/load';
import { GET_SESSION_SPORTS, SESSION_CARDS } from '@/core/api/endpoints';
import { listOf } from '@/core/data/readers';
import { SessionCards, SessionSport } from './SessionListEntry';
import { GET_SESSION_CARDS_SUCCESS, GET_SESSION_SPORTS_SUCCESS } from './sessionListSlice';

export const getSessionCards = () => load(SESSION_CARDS, SessionCards, GET_SESSION_CARDS_SUCCESS);

/** Loads the sports in which the user has sessions. */
export const getUserSessionSports = (userId: number) =>
  load(GET_SESSION_SPORTS({ userId }), listOf(SessionSport), GET_SESSION_SPORTS_SUCCESS);

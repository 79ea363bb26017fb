import type { Api } from '@/core/api/Api';
import { isFromCache, type TrackedRequest } from '@/core/api/answers/answerAge';
import { load } from '@/core/api/answers/load';
import type { ServerAnswer } from '@/core/api/answers/RequestFailure';
import { CALENDAR_SESSION_DAYS, DAY_CARDS_BATCH } from '@/core/api/endpoints';
import { listOf } from '@/core/data/schemas';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_SECOND, timestampToDayStart } from '@/core/time/time';
import { ADD_DAY_CARDS_TO_CALENDAR, ADD_SESSION_DAYS_TO_CALENDAR, DAY_SELECTED } from './calendarSlice';
import { DayCardsOfDate, dayCardsOf } from './DayCards';
import { cacheByDay, cardsPathOf, fetchDayCards } from './loading/fetchDayCards';
import { latestCards, latestSessionDays } from './loading/latestDays';
import { RenderBatchQueue } from './loading/RenderBatchQueue';
import { type PendingAnswer, storeInBatch } from './loading/storeInBatch';
import { type SessionDaysInTimeFrame, sessionDaysBetween } from './SessionDay';

/** The latest time that the server accepts. Use it as the end of a range that covers all days. */
export const END_OF_TIME_MS = 2_147_483_648_000;

const sessionDaysQueue = new RenderBatchQueue<PendingAnswer<SessionDaysInTimeFrame>>();
const dayCardsQueue = new RenderBatchQueue<PendingAnswer<DayCardsOfDate>>();

const toSeconds = (ms: number) => ms / MILLIS_IN_SECOND;

export const markDayAsSelected = (ms: number) => DAY_SELECTED(timestampToDayStart(ms));

/**
 * Loads the days that have sessions or workouts. Set `needsAll` before a save, which deletes all plans that
 * were not loaded: the load then fails if a day can't be read or the answer comes from the phone's cache.
 */
export const loadSessionDaysInTimeFrame = (
  playerId: number,
  fromMs: number,
  toMs: number,
  { needsAll = false } = {},
) => {
  const from = timestampToDayStart(fromMs);
  return load(
    CALENDAR_SESSION_DAYS({ playerId, fromTimestamp: toSeconds(from), toTimestamp: toSeconds(toMs) }),
    sessionDaysBetween(from, timestampToDayStart(toMs)),
    storeInBatch({
      queue: sessionDaysQueue,
      toAction: ADD_SESSION_DAYS_TO_CALENDAR,
      latestOf: latestSessionDays,
      isEnough: ({ hasGaps }, request) => !needsAll || (!hasGaps && !isFromCache(request)),
    }),
  );
};

const loadDayCards = (
  playerId: number,
  dayStart: number,
  sendRequest?: (api: Api) => Promise<ServerAnswer>,
) =>
  load(
    cardsPathOf(playerId, dayStart),
    dayCardsOf(dayStart),
    storeInBatch({
      queue: dayCardsQueue,
      toAction: ADD_DAY_CARDS_TO_CALENDAR,
      latestOf: (answer, request) => latestCards([answer], request),
      isShown: ({ calendar }) => calendar.selectedDayKey === dayStart,
    }),
    { sendRequest },
  );

/** Loads the cards of one day, with a request of its own. */
export const loadCardsForDay = (playerId: number, ms: number) =>
  loadDayCards(playerId, timestampToDayStart(ms));

/** Loads the cards for a day's page in the calendar. Pages that load at the same time share one request. */
export const loadCardsOfPage = (playerId: number, dayStart: number) =>
  loadDayCards(playerId, dayStart, (api) => fetchDayCards(api, playerId, dayStart));

export const refreshCardsForSelectedDay =
  (playerId: number): AppThunk =>
  (dispatch, getState) => {
    const { selectedDayKey } = getState().calendar;
    if (selectedDayKey !== null) {
      dispatch(loadCardsForDay(playerId, selectedDayKey));
    }
  };

const addLatestCards = (days: DayCardsOfDate[], request: TrackedRequest) =>
  ADD_DAY_CARDS_TO_CALENDAR(latestCards(days, request));

/** Loads the cards of days that have changed, all with one request. */
export const batchLoadCardsForDays = (playerId: number, days: readonly number[]) => {
  const path = DAY_CARDS_BATCH({ playerId });
  const requestedDays = days.map((day) => ({ dayStart: toSeconds(timestampToDayStart(day)) }));
  return load(path, listOf(DayCardsOfDate), addLatestCards, {
    sendRequest: async (api) => {
      const answer = await api.readByPost(path, requestedDays);
      cacheByDay(playerId, answer);
      return answer;
    },
  });
};

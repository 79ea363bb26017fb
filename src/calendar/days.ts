import type { Api } from '@/core/api/Api';
import type { Question } from '@/core/api/answers/answerAge';
import { load } from '@/core/api/answers/load';
import { CALENDAR_SESSION_DAYS, DAY_CARDS, DAY_CARDS_BATCH, DAY_CARDS_RANGE } from '@/core/api/endpoints';
import { listOf } from '@/core/data/readers';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_SECOND, timestampToDayStart } from '@/core/time/time';
import { ADD_DAY_CARDS_TO_CALENDAR, ADD_SESSION_DAYS_TO_CALENDAR, DAY_SELECTED } from './calendarSlice';
import { DayCardsOfDate, dayCardsOf } from './DayCards';
import { askForCards } from './loading/askForCards';
import { latestCards, latestSessionDays } from './loading/latestDays';
import { loadInBatch, type Waiting } from './loading/loadInBatch';
import { RenderBatchQueue } from './loading/RenderBatchQueue';
import { type SessionDaysOfFrame, sessionDaysBetween } from './SessionDay';

/** The latest moment that the server accepts: the end of a range that covers all days. */
export const END_OF_TIME_MS = 2_147_483_648_000;

const sessionDaysRender = new RenderBatchQueue<Waiting<SessionDaysOfFrame>>();
const dayCardsRender = new RenderBatchQueue<Waiting<DayCardsOfDate>>();

const toSeconds = (ms: number) => ms / MILLIS_IN_SECOND;

export const markDayAsSelected = (ms: number) => DAY_SELECTED(timestampToDayStart(ms));

/**
 * Loads which days have something on them. Whoever sends them back `needsAll`: one day that was not understood
 * would lose its plan.
 */
export const loadSessionDaysInTimeFrame = (
  playerId: number,
  fromMs: number,
  toMs: number,
  { needsAll = false } = {},
) => {
  const from = timestampToDayStart(fromMs);
  return loadInBatch(
    CALENDAR_SESSION_DAYS({ playerId, fromTimestamp: toSeconds(from), toTimestamp: toSeconds(toMs) }),
    sessionDaysBetween(from, timestampToDayStart(toMs)),
    {
      queue: sessionDaysRender,
      received: ADD_SESSION_DAYS_TO_CALENDAR,
      latestOf: latestSessionDays,
      isEnough: ({ sessionDays, hasGaps }) => !needsAll || (sessionDays !== undefined && !hasGaps),
    },
  );
};

const loadCards = (playerId: number, dayStart: number, ask?: (api: Api) => Promise<unknown>) =>
  loadInBatch(DAY_CARDS({ playerId, dayStartUnixTimestamp: toSeconds(dayStart) }), dayCardsOf(dayStart), {
    ask,
    queue: dayCardsRender,
    received: ADD_DAY_CARDS_TO_CALENDAR,
    latestOf: (answer, question) => latestCards([answer], question),
    isShown: ({ calendar }) => calendar.selectedDayKey === dayStart,
  });

export const loadCardsForDay = (playerId: number, ms: number) => loadCards(playerId, timestampToDayStart(ms));

/** The same for a page of a calendar, whose neighbours load in the same moment: one request serves them all. */
export const loadCardsOfPage = (playerId: number, dayStart: number) =>
  loadCards(playerId, dayStart, (api) => askForCards(api, playerId, dayStart));

export const refreshCardsForSelectedDay =
  (playerId: number): AppThunk =>
  (dispatch, getState) => {
    const { selectedDayKey } = getState().calendar;
    if (selectedDayKey !== null) {
      dispatch(loadCardsForDay(playerId, selectedDayKey));
    }
  };

/** Loads the cards of every day that a sync has reached, also of those that were loaded before it. */
export const refreshSyncedCards =
  (playerId: number): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const { selectedDayKey, sessionDays } = getState().calendar;
    const synced = Object.values(sessionDays).filter(({ isSyncComplete }) => isSyncComplete !== undefined);
    const days = new Set(synced.map(({ dayStart }) => dayStart));
    if (selectedDayKey !== null) {
      days.add(selectedDayKey);
    }
    return Promise.all([...days].map((day) => dispatch(loadCardsForDay(playerId, day))));
  };

const cardsReceived = (days: DayCardsOfDate[], question: Question) =>
  ADD_DAY_CARDS_TO_CALENDAR(latestCards(days, question));

export const batchLoadCardsForDays = (playerId: number, days: readonly number[]) =>
  load(DAY_CARDS_BATCH({ playerId }), listOf(DayCardsOfDate), cardsReceived, {
    body: days.map((day) => ({ dayStart: toSeconds(timestampToDayStart(day)) })),
  });

export const batchLoadDayCardsForRange = (playerId: number, startMs: number, endMs: number) =>
  load(
    DAY_CARDS_RANGE({ playerId, startTimestamp: toSeconds(startMs), endTimestamp: toSeconds(endMs) }),
    listOf(DayCardsOfDate),
    cardsReceived,
  );

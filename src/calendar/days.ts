import { CALENDAR_SESSION_DAYS, DAY_CARDS } from '@/core/api/endpoints';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_SECOND, timestampToDayStart } from '@/core/time/time';
import type { ServerSessionDay } from './calendarSlice';
import { ADD_DAY_CARDS_TO_CALENDAR, ADD_SESSION_DAYS_TO_CALENDAR, DAY_SELECTED } from './calendarSlice';

/** The latest moment that the server knows, for who wants all days. */
export const END_OF_TIME_MS = 2_147_483_648_000;

const isSessionDay = (value: unknown): value is ServerSessionDay =>
  isRecord(value) && typeof value.dayStart === 'number';

const recordsOf = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : []);

/** Answers whether the days came. */
export const loadSessionDaysInTimeFrame =
  (playerId: number, fromMs: number, toMs: number): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const { data } = await api.get(
        CALENDAR_SESSION_DAYS({
          playerId,
          fromTimestamp: fromMs / MILLIS_IN_SECOND,
          toTimestamp: toMs / MILLIS_IN_SECOND,
        }),
      );
      const days = isRecord(data) ? data.sessionDays : null;
      dispatch(ADD_SESSION_DAYS_TO_CALENDAR(Array.isArray(days) ? days.filter(isSessionDay) : []));
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };

export const markDayAsSelected =
  (ms: number): AppThunk =>
  (dispatch) => {
    dispatch(DAY_SELECTED(timestampToDayStart(ms)));
  };

/** Answers whether the cards came. */
export const loadCardsForDay =
  (playerId: number, ms: number): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const dayStart = timestampToDayStart(ms);
    try {
      const { data } = await api.get(
        DAY_CARDS({ playerId, dayStartUnixTimestamp: dayStart / MILLIS_IN_SECOND }),
      );
      dispatch(ADD_DAY_CARDS_TO_CALENDAR({ dayStart, cards: recordsOf(isRecord(data) && data.cards) }));
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };

export const refreshCardsForSelectedDay =
  (playerId: number): AppThunk =>
  (dispatch, getState) => {
    const { selectedDayKey } = getState().calendar;
    if (selectedDayKey !== null) {
      dispatch(loadCardsForDay(playerId, selectedDayKey));
    }
  };

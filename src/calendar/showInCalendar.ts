import { AppEventBus, RESET_CALENDAR_SELECT_SESSION } from '@/core/events/AppEventBus';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_DAY, timestampToDayStart } from '@/core/time/time';
import { CALENDAR_CLOSE, SESSION_SETUP } from './calendarEvents';
import { loadCardsForDay, loadSessionDaysInTimeFrame, markDayAsSelected } from './days';

/** Opens the calendar on the day of `time`, and scrolls to the card of the given session. */
export const showInCalendar =
  (time: number, selectedSessionId?: number): AppThunk =>
  (dispatch, getState) => {
    const day = timestampToDayStart(time);
    const { playerId } = getState().userData;
    dispatch(markDayAsSelected(day));
    if (playerId !== null) {
      dispatch(loadCardsForDay(playerId, day));
      dispatch(loadSessionDaysInTimeFrame(playerId, day, day + MILLIS_IN_DAY));
    }
    AppEventBus.emit(CALENDAR_CLOSE);
    AppEventBus.emit(SESSION_SETUP, day);
    AppEventBus.emit(RESET_CALENDAR_SELECT_SESSION, day);
    router.open('sessionCards', { selectedDay: day, selectedSessionId });
  };

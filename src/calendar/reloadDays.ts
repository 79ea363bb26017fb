import type { Change, Subject } from '@/core/api/changes/change';
import { AppEventBus } from '@/core/events/AppEventBus';
import type { AppThunk } from '@/core/store/AppThunk';
import { REFRESH_LAZY_CALENDARS } from './calendarEvents';
import { batchLoadCardsForDays, loadCardsForDay } from './days';

/** A change in a team has a reload of its own, which waits until the calendar is left. */
const SHOWN: readonly Subject[] = ['sessions', 'schedule', 'plan', 'units'];

/** Asks anew for the loaded days that a change touches. The others are loaded when they are opened. */
export const reloadDays =
  ({ subject, from = 0, to = Number.POSITIVE_INFINITY }: Change): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { calendar, userData } = getState();
    const { playerId } = userData;
    const days = Object.keys(calendar.dayCards)
      .map(Number)
      .filter((day) => day >= from && day < to);
    const [day] = days;
    if (playerId === null || day === undefined || !SHOWN.includes(subject)) {
      return;
    }
    const load = days.length === 1 ? loadCardsForDay(playerId, day) : batchLoadCardsForDays(playerId, days);
    if (!(await dispatch(load))) {
      // The calendar's pages try again by themselves.
      AppEventBus.emit(REFRESH_LAZY_CALENDARS);
    }
  };

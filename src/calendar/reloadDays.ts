import type { RootState } from '@/app/rootReducer';
import { affects, type Change, type Subject } from '@/core/api/changes/change';
import { AppEventBus } from '@/core/events/AppEventBus';
import { whileLoading } from '@/core/loading/loadingSlice';
import type { AppThunk } from '@/core/store/AppThunk';
import { REFRESH_LAZY_CALENDARS } from './calendarEvents';
import { batchLoadCardsForDays, loadCardsForDay } from './days';
import { whilePlansChange } from './schedule/whilePlansChange';

const loadingIdOf = (sessionId: number) => `SESSION_${sessionId}`;

/** Whether a session was just saved and its new card is still loading. Until it arrives, the old card is shown. */
export const selectIsSessionChanging =
  (sessionId: number) =>
  ({ loading }: RootState) =>
    loadingIdOf(sessionId) in loading;

/** Changes in these subjects reload days. After changes in 'teams', `refreshCalendar` runs instead. */
const CALENDAR_SUBJECTS: readonly Subject[] = ['sessions', 'schedule', 'plan', 'units'];

/** Reloads the loaded days that a change affects. Other days are loaded when the user opens them. */
export const reloadDays =
  (change: Change): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { calendar, userData } = getState();
    const { playerId } = userData;
    const { subject, sessionId } = change;
    const days = Object.keys(calendar.dayCards)
      .map(Number)
      .filter((day) => affects(change, day));
    const [day] = days;
    if (playerId === null || day === undefined || !CALENDAR_SUBJECTS.includes(subject)) {
      return;
    }
    const loadCards =
      days.length === 1 ? loadCardsForDay(playerId, day) : batchLoadCardsForDays(playerId, days);
    const load = subject === 'schedule' ? whilePlansChange(loadCards) : loadCards;
    const trackedLoad = sessionId === undefined ? load : whileLoading(loadingIdOf(sessionId), load);
    const isLoaded = await dispatch(trackedLoad);
    if (!isLoaded) {
      // The calendar's pages now load their days, and try again when the network returns.
      AppEventBus.emit(REFRESH_LAZY_CALENDARS);
    }
  };

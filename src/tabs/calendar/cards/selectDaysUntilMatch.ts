import type { RootState } from '@/app/rootReducer';
import { calcDaysUntilMatch } from '@/calendar/daysUntilMatch';
import { selectMatchDays } from '@/calendar/plannedDays';

/** The days from a day to the next match, even if it is weeks away. 0 on match day, undefined without a match. */
export const selectDaysUntilMatch = (day: number) => (state: RootState) =>
  calcDaysUntilMatch(day, selectMatchDays(state), { unlimited: true });

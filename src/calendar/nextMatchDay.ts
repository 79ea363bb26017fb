import { load } from '@/core/api/answers/load';
import { NEXT_MATCH_DAY } from '@/core/api/endpoints';
import { getToday, MILLIS_IN_SECOND, timestampToDayStart } from '@/core/time/time';
import { SHOW_NEXT_MATCH_DAY } from './calendarSlice';
import { NextMatchDays } from './DayCards';

/** Loads the first match and the first training that are planned from a given day on. */
export const getNextMatchDay = (playerId: number, ms = getToday()) => {
  const from = timestampToDayStart(ms);
  return load(NEXT_MATCH_DAY({ playerId, fromTimestamp: from / MILLIS_IN_SECOND }), NextMatchDays, (plans) =>
    SHOW_NEXT_MATCH_DAY({ ...plans, from, today: getToday() }),
  );
};

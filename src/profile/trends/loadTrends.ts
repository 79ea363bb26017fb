import { load } from '@/core/api/answers/load';
import { GET_LATEST_TREND_DATA, GET_TREND_DATA } from '@/core/api/endpoints';
import { SessionTypeFilter } from '@/core/reference/gameFormats';
import { MILLIS_IN_DAY, MILLIS_IN_SECOND } from '@/core/time/time';
import { TrendData } from './TrendData';
import { SET_TREND_DATA } from './trendSlice';

interface TrendQuery {
  playerId: number;
  /** Null lets the server choose a time frame that contains sessions of this `type`. */
  days: number | null;
  type: SessionTypeFilter;
}

/** The server's numbers for types of sessions. For all types it is -1. */
const SERVER_TYPES: Partial<Record<SessionTypeFilter, 0 | 1>> = {
  [SessionTypeFilter.TRAINING]: 0,
  [SessionTypeFilter.GAMES]: 1,
};

/** The path of a player's trends. It stays the same all day, so that stored trends are found without a network. */
export const trendPath = (today: number, { playerId, days, type }: TrendQuery) => {
  /** The last second of today. */
  const date = (today + MILLIS_IN_DAY) / MILLIS_IN_SECOND - 1;
  return days === null
    ? GET_LATEST_TREND_DATA({ date, sessionType: SERVER_TYPES[type] ?? -1, playerId })
    : GET_TREND_DATA({ date, dayFilter: days, playerId });
};

export const loadTrendDataInTimeFrame = (path: string) =>
  load(path, TrendData, (trendData) => SET_TREND_DATA({ path, trendData }));

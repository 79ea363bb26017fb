import { isRecord } from '@/core/isRecord';
import type { FilterDetails, LeaderboardFilters } from './LeaderboardRecord';
import { type FilterType, filterTypes } from './leaderboardsSlice';

export interface FilterChoice {
  type: FilterType;
  /** The values that still lead to a leaderboard after the choices in the filters before this one. */
  values: string[];
  chosen: string;
}

/** Moves the given names to the front. The last of them ends up first. */
const moveToFront = (values: string[], topNames: readonly string[]) =>
  topNames.reduce(
    (list, name) => (list.includes(name) ? [name, ...list.filter((other) => other !== name)] : list),
    values,
  );

/**
 * Resolves the filters one after the other. A wanted value that is not available under the choices before it
 * is replaced by the first available one, so that every combination leads to a leaderboard.
 */
export const narrowFilters = (
  { filterMap, topFilterNames = [] }: LeaderboardFilters,
  wanted: FilterDetails,
) => {
  const choices: FilterChoice[] = [];
  let branch: unknown = filterMap;
  for (const type of filterTypes) {
    const values = moveToFront(Object.keys(isRecord(branch) ? branch : {}), topFilterNames);
    const wantedValue = wanted[type]?.toLowerCase() ?? '';
    const chosen = values.includes(wantedValue) ? wantedValue : values[0];
    if (chosen === undefined) {
      break;
    }
    choices.push({ type, values, chosen });
    branch = isRecord(branch) ? branch[chosen] : undefined;
  }
  const leaderboardId = Number(isRecord(branch) ? branch.leaderboardID : undefined);
  return { choices, leaderboardId: Number.isFinite(leaderboardId) ? leaderboardId : null };
};

/** Searches the filter map for a leaderboard's filter values, while its own record is missing. */
export const findFilterDetails = (
  leaderboardId: number | null,
  branch: unknown,
  [type, ...below]: readonly FilterType[] = filterTypes,
): FilterDetails | undefined => {
  if (!isRecord(branch)) return undefined;
  if (!type) return Number(branch.leaderboardID) === leaderboardId ? {} : undefined;
  for (const [value, next] of Object.entries(branch)) {
    const details = findFilterDetails(leaderboardId, next, below);
    if (details) return { ...details, [type]: value };
  }
};

export const detailsOf = (choices: readonly FilterChoice[]): FilterDetails =>
  Object.fromEntries(choices.map(({ type, chosen }) => [type, chosen]));

/** Whether the choices match this category. False when the category is undefined. */
export const isCategory = (choices: readonly FilterChoice[], category: FilterDetails | undefined) =>
  category !== undefined && choices.every(({ type, chosen }) => category[type]?.toLowerCase() === chosen);

/**
 * Positions are abbreviations such as "CB", written in capitals. Other values only begin with a capital, and so do
 * the top names, such as "All".
 */
export const filterText = (type: FilterType, value: string, topNames: readonly string[] = []) =>
  type === 'positionName' && !topNames.includes(value)
    ? value.toUpperCase()
    : value.replace(type === 'countryName' ? /(?<!\p{L})\p{L}/gu : /^\p{L}/u, (letter) =>
        letter.toUpperCase(),
      );

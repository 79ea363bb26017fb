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

/** The members of one level of the filter map, which is outside data. */
const membersOf = (level: unknown) => (isRecord(level) ? level : {});

/**
 * Resolves the filters one after the other. A wanted value that is not available under the choices before it
 * is replaced by the first available one, so that every combination leads to a leaderboard.
 */
export const narrowFilters = (
  { filterMap, topFilterNames = [] }: LeaderboardFilters,
  wanted: FilterDetails,
) => {
  const choices: FilterChoice[] = [];
  let level: unknown = filterMap;
  for (const type of filterTypes) {
    const values = moveToFront(Object.keys(membersOf(level)), topFilterNames);
    const wantedValue = wanted[type]?.toLowerCase() ?? '';
    const chosen = values.includes(wantedValue) ? wantedValue : values[0];
    if (chosen === undefined) {
      break;
    }
    choices.push({ type, values, chosen });
    level = membersOf(level)[chosen];
  }
  const leaderboardId = Number(membersOf(level).leaderboardID);
  return { choices, leaderboardId: Number.isFinite(leaderboardId) ? leaderboardId : null };
};

/**
 * Searches the filter map, level by level, for the values that lead to a leaderboard. This is only needed while the
 * leaderboard's own record, which contains them, is missing.
 */
export const findFilterDetails = (
  leaderboardId: number | null,
  level: unknown,
  [type, ...typesBelow]: readonly FilterType[] = filterTypes,
): FilterDetails | undefined => {
  const members = membersOf(level);
  if (!type) return Number(members.leaderboardID) === leaderboardId ? {} : undefined;
  for (const [value, levelBelow] of Object.entries(members)) {
    const details = findFilterDetails(leaderboardId, levelBelow, typesBelow);
    if (details) return { ...details, [type]: value };
  }
};

export const detailsOf = (choices: readonly FilterChoice[]): FilterDetails =>
  Object.fromEntries(choices.map(({ type, chosen }) => [type, chosen]));

/** Whether the choices match this category. False when the category is undefined. */
export const isCategory = (choices: readonly FilterChoice[], category: FilterDetails | undefined) =>
  category !== undefined && choices.every(({ type, chosen }) => category[type]?.toLowerCase() === chosen);

const FIRST_LETTER = /^\p{L}/u;
const FIRST_LETTER_OF_EACH_WORD = /(?<!\p{L})\p{L}/gu;

/** The text for a value of the filter map, which is in lower case. */
export const filterText = (type: FilterType, value: string, topNames: readonly string[] = []) => {
  // Positions are abbreviations such as "CB". Only the top names among them are words, such as "All".
  if (type === 'positionName' && !topNames.includes(value)) {
    return value.toUpperCase();
  }
  const capitals = type === 'countryName' ? FIRST_LETTER_OF_EACH_WORD : FIRST_LETTER;
  return value.replace(capitals, (letter) => letter.toUpperCase());
};

import { SessionTypes } from '@/calendar/SessionTypes';
import { getGameFormatIdBySessionTypeFilter, SessionTypeFilter } from '@/core/reference/gameFormats';
import { SportIds } from '@/core/reference/sports';
import { formatDateFromUnix } from '@/i18n/format';
import type { SessionListEntry } from './SessionListEntry';

/** The sessions of one month. */
export interface SessionListSection {
  title: string;
  data: SessionListEntry[];
}

const isOfType = (
  { hasBeenSetup, sessionType, gameFormatId }: SessionListEntry,
  filter: SessionTypeFilter,
) => {
  const isGame = sessionType === SessionTypes.game;
  switch (filter) {
    case SessionTypeFilter.ALL_SESSIONS:
      return true;
    case SessionTypeFilter.UNCATEGORIZED:
      return !hasBeenSetup;
    case SessionTypeFilter.TRAINING:
      return hasBeenSetup && !isGame;
    case SessionTypeFilter.GAMES:
      return hasBeenSetup && isGame;
    default:
      return hasBeenSetup && isGame && gameFormatId === getGameFormatIdBySessionTypeFilter(filter);
  }
};

const isOfSport = ({ hasBeenSetup, sportID }: SessionListEntry, sportId: number) =>
  hasBeenSetup && sportID === sportId;

/** Returns a month as a number, since formatting the dates of thousands of sessions would take too long. */
const monthOf = (ms: number) => {
  const date = new Date(ms);
  return date.getUTCFullYear() * 12 + date.getUTCMonth();
};

/** Groups the sessions that match the filters by month, in the order in which the server lists them. */
export const sessionSections = (
  cards: readonly SessionListEntry[],
  type: SessionTypeFilter,
  sportId: number,
): SessionListSection[] => {
  // Sessions without details have no sport.
  const isAnySport = sportId === SportIds.allSports || type === SessionTypeFilter.UNCATEGORIZED;
  const sections = new Map<number, SessionListSection>();
  for (const card of cards) {
    if (isOfType(card, type) && (isAnySport || isOfSport(card, sportId))) {
      const month = monthOf(card.timestampStart);
      const section = sections.get(month) ?? {
        title: formatDateFromUnix(card.timestampStart, 'MMMM YYYY').toUpperCase(),
        data: [],
      };
      section.data.push(card);
      sections.set(month, section);
    }
  }
  return [...sections.values()];
};

import type { IconName } from 'ui-components';
import type { Sport } from './Sport';

export const SportIds = {
  soccer: 1,
  rugby: 2,
  gaelicFootball: 3,
  hurling: 4,
  rugbyLeague: 5,
  hockey: 6,
  tennis: 7,
  lacrosse: 8,
  americanFootball: 9,
  aussieRules: 10,
  basketball: 11,
  baseball: 12,
  volleyball: 13,
  cricket: 14,
  /** Only a choice in filters, not a real sport. */
  allSports: -1,
} as const;

/** Some sports share a picture. */
const sportIcons: Readonly<Record<number, IconName>> = {
  [SportIds.soccer]: 'icon24PxSoccer',
  [SportIds.rugby]: 'icon24PxRugby',
  [SportIds.gaelicFootball]: 'icon24PxGaelic',
  [SportIds.hurling]: 'icon24PxHurling',
  [SportIds.rugbyLeague]: 'icon24PxRugby',
  [SportIds.hockey]: 'icon24PxFieldHockey',
  [SportIds.tennis]: 'icon24PxTennis',
  [SportIds.lacrosse]: 'icon24PxLacrosse',
  [SportIds.americanFootball]: 'icon24PxFootball',
  [SportIds.aussieRules]: 'icon24PxAfl',
  [SportIds.basketball]: 'icon24PxBasketball',
  [SportIds.baseball]: 'icon24PxLacrosse',
  [SportIds.volleyball]: 'icon24PxSoccer',
  [SportIds.cricket]: 'icon24PxCricket',
};

export const isSoccerFromSportId = (sportId: unknown) => sportId === SportIds.soccer;

/** An unknown sport gets the fallback. */
export const getSportIcon = (sportId: unknown, fallback: IconName = 'icon24PxSoccer'): IconName =>
  (typeof sportId === 'number' ? sportIcons[sportId] : undefined) ?? fallback;

/** Despite its name, this returns only the name of the sport with this id. */
export const mapSportNameToSportIdAndPositions = (
  sportId: number | undefined,
  sports: readonly Sport[] | undefined,
) => sports?.find((sport) => sport.sportId === sportId)?.name;

/** Despite its name, this returns the name and the icon of the sport with this id. */
export const mapSportToSportIdAndPositions = (sportId: number, sports: readonly Sport[] | undefined) => ({
  name: mapSportNameToSportIdAndPositions(sportId, sports),
  icon: getSportIcon(sportId),
});

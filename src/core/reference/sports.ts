import type { IconName } from 'ui-components';
import type { Sport } from './positionSlice';

export const SPORT_SOCCER_ID = 1;

/** Some sports share a picture. */
const sportIcons: Readonly<Record<number, IconName>> = {
  1: 'icon24PxSoccer',
  2: 'icon24PxRugby',
  3: 'icon24PxGaelic',
  4: 'icon24PxHurling',
  5: 'icon24PxRugby',
  6: 'icon24PxFieldHockey',
  7: 'icon24PxTennis',
  8: 'icon24PxLacrosse',
  9: 'icon24PxFootball',
  10: 'icon24PxAfl',
  11: 'icon24PxBasketball',
  12: 'icon24PxLacrosse',
  13: 'icon24PxSoccer',
  14: 'icon24PxCricket',
};

export const isSoccerFromSportId = (sportId: unknown) => sportId === SPORT_SOCCER_ID;

export const getSportIcon = (sportId: unknown): IconName =>
  (typeof sportId === 'number' ? sportIcons[sportId] : undefined) ?? 'icon24PxSoccer';

export const mapSportNameToSportIdAndPositions = (sportId: number, sports: readonly Sport[] | undefined) =>
  sports?.find((sport) => sport.sportId === sportId)?.name;

export const mapSportToSportIdAndPositions = (sportId: number, sports: readonly Sport[] | undefined) => ({
  name: mapSportNameToSportIdAndPositions(sportId, sports),
  icon: getSportIcon(sportId),
});

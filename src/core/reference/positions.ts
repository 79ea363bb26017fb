import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import { COACH_SUB_POSITION, type SubPosition } from './positionSlice';

const LINES: Readonly<Record<string, TranslationKey>> = {
  1: 'subPositionsUtil.Defence',
  2: 'subPositionsUtil.Midfield',
  3: 'subPositionsUtil.Attack',
  4: 'subPositionsUtil.Goalkeeper',
};

type Id = string | number | null | undefined;

const find = (subPositions: readonly SubPosition[], id: Id) =>
  id === null || id === undefined
    ? undefined
    : subPositions.find(({ subPositionId }) => Number(subPositionId) === Number(id));

/** The line in which a sub-position plays; an empty text for one that is unknown. */
export const getPositionName = (subPositions: readonly SubPosition[], id: Id) => {
  const place = find(subPositions, id);
  if (!place) {
    return '';
  }
  return place.subPositionId === COACH_SUB_POSITION
    ? translate('subPositionsUtil.Coach')
    : translate(LINES[String(place.positionId)] ?? 'subPositionsUtil.AllPositions');
};

export const getSubPositionName = (subPositions: readonly SubPosition[], id: Id) =>
  find(subPositions, id)?.subPosition;

/** Gives a player's record the ids that the list knows: those of its own entry, else of the first. */
export const getSubPositionIDFromFrontendID = <Place extends { subPositionId?: number }>(
  subPositions: readonly SubPosition[] | undefined,
  record: Place,
) => {
  const entry =
    subPositions?.find(({ subPositionId }) => subPositionId === record.subPositionId) ?? subPositions?.[0];
  return entry ? { ...record, subPositionId: entry.subPositionId, positionId: entry.positionId } : record;
};

import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import type { SubPosition } from './Position';
import { COACH_SUB_POSITION } from './positionSlice';

const MIDFIELD = 2;

const LINES: Readonly<Record<number, TranslationKey>> = {
  1: 'subPositionsUtil.Defence',
  [MIDFIELD]: 'subPositionsUtil.Midfield',
  3: 'subPositionsUtil.Attack',
  4: 'subPositionsUtil.Goalkeeper',
};

type Id = string | number | null | undefined;

const find = (subPositions: readonly SubPosition[], id: Id) =>
  id === null || id === undefined
    ? undefined
    : subPositions.find(({ subPositionId }) => Number(subPositionId) === Number(id));

/** The line in which a sub-position plays, or an empty text if the sub-position is unknown. */
export const getPositionName = (subPositions: readonly SubPosition[], id: Id) => {
  const place = find(subPositions, id);
  if (!place) {
    return '';
  }
  // Another line's sub-position may have the same number as the coach's.
  return place.subPositionId === COACH_SUB_POSITION && place.positionId === MIDFIELD
    ? translate('subPositionsUtil.Coach')
    : translate(LINES[place.positionId ?? 0] ?? 'subPositionsUtil.AllPositions');
};

export const getSubPositionName = (subPositions: readonly SubPosition[], id: Id) =>
  find(subPositions, id)?.subPosition;

/**
 * False for a position of another sport, which a record keeps after a change of sport. True until the sport's own
 * positions have arrived.
 */
export const mayBelongToSport = (ofSport: readonly SubPosition[] | undefined, id: Id) =>
  id === null || id === undefined || ofSport === undefined || find(ofSport, id) !== undefined;

/**
 * Adds `positionId`, the line, to a record with a sub-position. If the list lacks the sub-position, as after a
 * change of sport, the record stays as it is.
 */
export const getSubPositionIDFromFrontendID = <Place extends { subPositionId?: number }>(
  subPositions: readonly SubPosition[] | undefined,
  record: Place,
) => {
  const entry = find(subPositions ?? [], record.subPositionId);
  return entry ? { ...record, positionId: entry.positionId } : record;
};

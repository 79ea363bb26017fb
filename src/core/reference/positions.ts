import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import type { SubPosition } from './Position';
import { COACH_SUB_POSITION } from './positionSlice';

/*
 * A sub-position is a player's place in a formation, such as left back. The position of a sub-position is the line in
 * which it plays, such as the defence.
 */

const MIDFIELD = 2;

/** The names of the lines, by `positionId`. */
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

/** The name of the line in which a sub-position plays, or an empty text if the sub-position is unknown. */
export const getPositionName = (subPositions: readonly SubPosition[], id: Id) => {
  const subPosition = find(subPositions, id);
  if (!subPosition) {
    return '';
  }
  // Another line's sub-position may have the same number as the coach's.
  return subPosition.subPositionId === COACH_SUB_POSITION && subPosition.positionId === MIDFIELD
    ? translate('subPositionsUtil.Coach')
    : translate(LINES[subPosition.positionId ?? 0] ?? 'subPositionsUtil.AllPositions');
};

export const getSubPositionName = (subPositions: readonly SubPosition[], id: Id) =>
  find(subPositions, id)?.subPosition;

/**
 * False for a sub-position of another sport, which a record keeps after a change of sport. True until the sport's own
 * sub-positions have arrived.
 */
export const mayBelongToSport = (ofSport: readonly SubPosition[] | undefined, id: Id) =>
  id === null || id === undefined || ofSport === undefined || find(ofSport, id) !== undefined;

/**
 * Despite its name, this returns the whole record, with the `positionId` that belongs to its sub-position. If the list
 * lacks the sub-position, as after a change of sport, the record stays as it is.
 */
export const getSubPositionIDFromFrontendID = <Item extends { subPositionId?: number }>(
  subPositions: readonly SubPosition[] | undefined,
  record: Item,
) => {
  const subPosition = find(subPositions ?? [], record.subPositionId);
  return subPosition ? { ...record, positionId: subPosition.positionId } : record;
};

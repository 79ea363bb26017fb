import { translate } from '@/i18n/translate';
import { getPickerItems } from './pickerItems';

export interface GameFormat {
  gameFormatId: number;
  name: string;
  shortName: string;
}

/** The server's ids of the formats that the code itself refers to. */
export const GameFormatTypes = { ELEVEN_A_SIDE: 1, SEVEN_A_SIDE: 2, FIVE_A_SIDE: 3 } as const;

/** What a list of sessions can be filtered by. */
export enum SessionTypeFilter {
  ALL_SESSIONS = 1,
  GAMES = 2,
  TRAINING = 3,
  ELEVEN_A_SIDE = 4,
  SEVEN_A_SIDE = 5,
  FIVE_A_SIDE = 6,
  UNCATEGORIZED = -1,
}

type GameFormatId = (typeof GameFormatTypes)[keyof typeof GameFormatTypes];

/** The format of each filter that stands for one. */
const FILTERED_FORMATS: Partial<Record<SessionTypeFilter, GameFormatId>> = {
  [SessionTypeFilter.ELEVEN_A_SIDE]: GameFormatTypes.ELEVEN_A_SIDE,
  [SessionTypeFilter.SEVEN_A_SIDE]: GameFormatTypes.SEVEN_A_SIDE,
  [SessionTypeFilter.FIVE_A_SIDE]: GameFormatTypes.FIVE_A_SIDE,
};

export const getGameFormatIdBySessionTypeFilter = (filter: SessionTypeFilter) => FILTERED_FORMATS[filter];

/** Sessions and form fields may contain the id as text. */
type Id = string | number | null | undefined;

const find = (gameFormats: readonly GameFormat[], id: Id) =>
  id === null || id === undefined
    ? undefined
    : gameFormats.find(({ gameFormatId }) => Number(gameFormatId) === Number(id));

export const getGameFormatName = (gameFormats: readonly GameFormat[], id: Id) => find(gameFormats, id)?.name;

export const getGameFormatShortName = (gameFormats: readonly GameFormat[], id: Id) =>
  find(gameFormats, id)?.shortName;

/** Undefined until the formats have loaded. */
export const getGameFormatPickerItems = (gameFormats: readonly GameFormat[]) =>
  gameFormats.length > 0
    ? getPickerItems(
        translate('gameFormatsUtil.Select Game Type'),
        gameFormats,
        'gameFormatId',
        'gameFormatId',
        'name',
      )
    : undefined;

import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { SessionTypeFilter } from './gameFormats';
import { isSoccerFromSportId } from './sports';

interface SessionTypeOption {
  /** The translated name. */
  key: string;
  value: SessionTypeFilter;
}

const allTypes = (): SessionTypeOption[] => [
  { key: translate('sessionTypeFilterSelector.All Sessions'), value: SessionTypeFilter.ALL_SESSIONS },
  { key: translate('sessionTypeFilterSelector.All Games'), value: SessionTypeFilter.GAMES },
  { key: translate('sessionTypeFilterSelector.11-A-Side'), value: SessionTypeFilter.ELEVEN_A_SIDE },
  { key: translate('sessionTypeFilterSelector.7-A-Side'), value: SessionTypeFilter.SEVEN_A_SIDE },
  { key: translate('sessionTypeFilterSelector.5-A-Side'), value: SessionTypeFilter.FIVE_A_SIDE },
  { key: translate('sessionTypeFilterSelector.Training'), value: SessionTypeFilter.TRAINING },
];

/**
 * The types that a player can filter by. Game formats, whose values are above `TRAINING`, exist only in soccer, and
 * not in managed teams.
 */
export const getSessionTypes = (userType: number, sportId: number | undefined) =>
  isSoccerFromSportId(sportId) && !isStrvSubAccount(userType)
    ? allTypes()
    : allTypes().filter(({ value }) => value <= SessionTypeFilter.TRAINING);

/**
 * The chosen type, or all sessions if that type is no longer offered, as after a change of sport.
 * `UNCATEGORIZED` always stays: sessions without details exist in every sport.
 */
export const offeredSessionType = (
  chosen: SessionTypeFilter,
  userType: number,
  sportId: number | undefined,
) =>
  chosen === SessionTypeFilter.UNCATEGORIZED ||
  getSessionTypes(userType, sportId).some(({ value }) => value === chosen)
    ? chosen
    : SessionTypeFilter.ALL_SESSIONS;

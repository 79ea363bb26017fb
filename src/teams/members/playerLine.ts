import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { getLocalTime, timestampToMillis } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import type { SquadPlayer } from '@/teams/Team';

dayjs.extend(utc);

/** In whole years; undefined when the player has not told it, for which the server may have a 0. */
export const ageOf = ({ dateBirth }: Pick<SquadPlayer, 'dateBirth'>) =>
  dateBirth ? dayjs.utc(getLocalTime()).diff(dayjs.utc(timestampToMillis(dateBirth)), 'year') : undefined;

/** "Centre Back - 27 years": what stands below a player's name. */
export const playerLine = (position: string | undefined, age: number | undefined, ...notes: string[]) =>
  [position, age === undefined ? undefined : `${age} ${translate('common.years')}`, ...notes]
    .filter(Boolean)
    .join(' - ');

import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { getLocalTime, timestampToMillis } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import type { SquadPlayer } from '@/teams/Team';

dayjs.extend(utc);

/** The age in whole years. Undefined when the player gave no birth date, for which the server may send 0. */
export const ageOf = ({ dateBirth }: Pick<SquadPlayer, 'dateBirth'>) =>
  dateBirth ? dayjs.utc(getLocalTime()).diff(dayjs.utc(timestampToMillis(dateBirth)), 'year') : undefined;

/** The text below a player's name, such as "Centre Back - 27 years". */
export const playerLine = (position: string | undefined, age: number | undefined, ...notes: string[]) =>
  [position, age === undefined ? undefined : `${age} ${translate('common.years')}`, ...notes]
    .filter(Boolean)
    .join(' - ');

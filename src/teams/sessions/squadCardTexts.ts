import type { SquadDayCard, SquadPlannedSession } from '@/calendar/DayCards';
import { SessionTypes } from '@/calendar/SessionTypes';
import { getMetricDisplayNameLocalised, MetricTypes } from '@/core/reference/metrics';
import { scoreOf } from '@/core/reference/score';
import { formatNumber } from '@/i18n/format';
import { pluralKey, translate } from '@/i18n/translate';
import { getTeamBySquadId, teamHasOneSquad } from '@/teams/squadsOfTeam';
import type { Team } from '@/teams/Team';
import { filterHoursOf, isFullDay } from './squadSessionForm';

/** The type of a squad's day with both. On other cards, the same number means a planned training. */
const MATCH_AND_TRAINING = 2;

/** The slash is followed by an invisible space, at which a narrow card can break the line. */
const SLASH = '/\u200B';

/** The duration that the server sends for the full day, from 00:00 to 23:59. */
const FULL_DAY_DURATION = '1439’';

/** The minutes of a squad's session. Empty when it takes the full day. */
export const minutesOf = ({ duration = '' }: { duration?: string }) =>
  duration === FULL_DAY_DURATION ? '' : duration;

/** The title of a squad's day, and the score or the minutes beside it. */
export const squadCardHeader = (card: SquadDayCard) => {
  const { sessionType, title = '' } = card;
  const hours = filterHoursOf(card);
  switch (sessionType) {
    case SessionTypes.training:
      return {
        title: translate('common.Training Day').toUpperCase(),
        // A filter for the full day has no minutes, whatever duration the server sends with it.
        detail: hours && isFullDay(hours) ? '' : minutesOf(card),
      };
    case SessionTypes.game:
      return { title, detail: scoreOf(card) || minutesOf(card) };
    case MATCH_AND_TRAINING:
      return {
        title: [translate('common.Match'), translate('common.Training')].join(SLASH).toUpperCase(),
        detail: '',
      };
    default:
      return { title: translate('common.Uncategorized').toUpperCase(), detail: '' };
  }
};

/** The hours of the session, and how many players took part. */
export const squadCardLine = (card: SquadDayCard) => {
  const { playerCount } = card;
  const hours = filterHoursOf(card);
  const key = pluralKey(playerCount, 'squadCompletedSessionCard.Player', 'squadCompletedSessionCard.Players');
  const players = `${formatNumber(playerCount)} ${translate(key)}`;
  if (!hours) {
    return players;
  }
  const time = isFullDay(hours)
    ? translate('common.Full day').toUpperCase()
    : `${hours.filterStartTime} - ${hours.filterEndTime}`;
  return `${time} | ${players}`;
};

const { DISTANCE, SPRINT_DISTANCE, TOP_SPEED, POWER_PLAYS } = MetricTypes;

/** The order in which the server sends the figures. */
const FIGURES = [DISTANCE, SPRINT_DISTANCE, TOP_SPEED, POWER_PLAYS];

/** A day without figures shows 0 for each. Figures that could not be read have no value. */
export const squadCardFigures = ({ metrics }: SquadDayCard) => {
  const figures = metrics?.length
    ? metrics
    : FIGURES.map(({ Key }) => ({ name: Key, value: metrics ? 0 : undefined }));
  return figures.map(({ name, value }) => ({
    name,
    caption: getMetricDisplayNameLocalised(name),
    value: formatNumber(value),
  }));
};

/** A team's only squad is shown under the team's name. */
export const plannedSquadName = (
  { squadId, squadName, teamName }: SquadPlannedSession,
  teams: readonly Team[],
) => {
  const team = squadId === undefined ? undefined : getTeamBySquadId(teams, squadId);
  return (team && teamHasOneSquad(team) ? teamName : squadName) ?? '';
};

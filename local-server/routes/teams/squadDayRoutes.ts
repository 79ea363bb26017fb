import * as v from 'valibot';
import {
  CREATE_SQUAD_SESSION_FILTER,
  DELETE_SQUAD_SESSION_FILTER,
  FILTERED_SQUAD_SESSION_DAY_METRICS,
  GET_TEAM_TRENDS,
  SEND_SYNC_REMINDER,
  SQUAD_SESSION_DAY_METRICS,
  UPDATE_SQUAD_SESSION_FILTER,
  VALIDATE_SQUAD_SESSION_FILTER,
} from '@/core/api/endpoints';
import { listOf, maybe, numeric } from '@/core/data/schemas';
import { attentionOf } from '../../Attention';
import { OPEN_SCREEN } from '../../data/notificationTypes';
import { profileOf } from '../../Profiles';
import { figuresOfPlayers, type SquadOfTeam, squadDaysOf, trendSessionOf } from '../../SquadDays';
import { DAY_MS } from '../../season/clock';
import { teamsOf } from '../../Teams';
import { type RequestContext, withWriteAccess } from '../playerRequests';
import { millisOf, type RouteModule, route, textOf, withAccount } from '../RouteModule';
import { playerPicture } from './teamPictures';

/** Times are Unix seconds. */
const Filter = v.object({
  sessionType: numeric,
  timestampStart: numeric,
  timestampEnd: numeric,
  title: v.string(),
  opponentName: maybe(v.string()),
  ourGoals: maybe(numeric),
  theirGoals: maybe(numeric),
});
const Span = v.object({ timestampStart: numeric, timestampEnd: numeric });
const Reminder = v.object({ userIds: listOf(numeric), requesterName: v.string() });

/** The trend of a squad shows the latest days on which it played, up to this number. */
export const TREND_DAYS = 12;

/**
 * The days of squads: the players' figures, the sessions into which a coach divides a day, and reminders to sync.
 */
export const squadDayRoutes: RouteModule = (server, state) => {
  const teams = teamsOf(state);
  const days = squadDaysOf(state);

  const withOwnSquad = (answer: (squadOfTeam: SquadOfTeam, context: RequestContext) => unknown) =>
    withWriteAccess(state, (context) => {
      const { account, request, reply } = context;
      const squadId = Number(textOf(request.params, 'squadId') || textOf(request.body, 'squadId'));
      const squadOfTeam = teams.squadOf(account, squadId);
      return squadOfTeam?.team.userId === account.userId
        ? answer(squadOfTeam, context)
        : reply.status(403).send({ message: 'Only the coach of a squad can do this' });
    });

  for (const path of [SQUAD_SESSION_DAY_METRICS, FILTERED_SQUAD_SESSION_DAY_METRICS]) {
    server.get(
      route(path),
      withAccount(state, (account, request, reply) => {
        const day = millisOf(request.params, 'dayStartTimestamp');
        const squadOfTeam = teams.squadOf(account, Number(textOf(request.params, 'squadId')));
        const filterId = textOf(request.params, 'coachSessionFilterId');
        const filter = days.findFilter(Number(filterId));
        if (!squadOfTeam || (filterId && !filter)) {
          return reply.status(404).send({ message: 'There is no such squad session' });
        }
        const all = days.players(squadOfTeam, filter?.from ?? day, filter?.to ?? day + DAY_MS - 1);
        const players = all.filter(({ account: { playerId } }) => teams.maySee(account, playerId));
        // Players who hide their figures still count in the squad's figures, here as on the day's card.
        const { totalsOf, best, average } = figuresOfPlayers(all, profileOf(state, account).units);
        return {
          playerSessions: players.map((player) => {
            const { displayName, subPositionID } = profileOf(state, player.account);
            return {
              playerID: player.account.playerId,
              userID: player.account.userId,
              displayName,
              avatarImageUrl: playerPicture(state, request, player.account),
              default_subpositionID: subPositionID,
              sessions: player.sessions.map(({ sessionId, setUp }) => ({
                sessionID: sessionId,
                subpositionID: setUp.subPositionId,
              })),
              metricTotals: totalsOf(player),
            };
          }),
          bestMetricTotals: best,
          avgMetrics: average,
        };
      }),
    );
  }

  const saveFilter = ({ squad }: SquadOfTeam, { request, reply }: RequestContext) => {
    const { output, success } = v.safeParse(Filter, request.body);
    if (!success) {
      return reply.status(400).send({ message: 'A squad session has a type, a title and its times' });
    }
    const id = Number(textOf(request.params, 'coachSessionFilterId'));
    const { coachSessionFilterId } = days.saveFilter(
      {
        squadId: squad.squadId,
        day: millisOf(request.params, 'dayStartTimestamp'),
        from: output.timestampStart * 1000,
        to: output.timestampEnd * 1000,
        isMatch: output.sessionType === 1,
        title: output.title,
        opponentName: output.opponentName ?? '',
        ourGoals: output.ourGoals ?? -1,
        theirGoals: output.theirGoals ?? -1,
      },
      id || undefined,
    );
    return { coachSessionFilterId };
  };
  server.post(route(CREATE_SQUAD_SESSION_FILTER), withOwnSquad(saveFilter));
  server.patch(route(UPDATE_SQUAD_SESSION_FILTER), withOwnSquad(saveFilter));
  server.delete(
    route(DELETE_SQUAD_SESSION_FILTER),
    withOwnSquad((_squadOfTeam, { request }) => {
      days.deleteFilter(Number(textOf(request.params, 'coachSessionFilterId')));
      return {};
    }),
  );
  server.post(
    route(VALIDATE_SQUAD_SESSION_FILTER),
    withOwnSquad((squadOfTeam, { request, reply }) => {
      const { timestampStart, timestampEnd } = v.parse(Span, request.body);
      const players = days.players(squadOfTeam, timestampStart * 1000, timestampEnd * 1000);
      return players.some(({ sessions }) => sessions.length > 0)
        ? {}
        : reply.status(400).send({ message: 'No sessions began in this time' });
    }),
  );

  server.post(
    route(SEND_SYNC_REMINDER),
    withOwnSquad(({ team, squad }, { request }) => {
      const { userIds, requesterName } = v.parse(Reminder, request.body);
      const reminded = teams.playersOf(team, squad.squadId).filter(({ userId }) => userIds.includes(userId));
      for (const account of reminded) {
        attentionOf(state).push(account, {
          title: team.teamName,
          body: `${requesterName} is waiting for your session. Sync your pod.`,
          additionalData: { notificationType: OPEN_SCREEN, screen: 'tracker' },
          isOpened: false,
        });
      }
      return { reminded: reminded.length };
    }),
  );

  server.get(
    route(GET_TEAM_TRENDS),
    withAccount(state, (account) => {
      const { units } = profileOf(state, account);
      const squadsOfTeams = teams
        .ofUser(account)
        .flatMap((team) => team.squads.map((squad) => ({ team, squad })));
      const trends = squadsOfTeams.map((squadOfTeam) => {
        const sessions = days
          .daysOf(squadOfTeam)
          .slice(0, TREND_DAYS)
          .map((day) => trendSessionOf(days.players(squadOfTeam, day, day + DAY_MS - 1), day, units));
        return [squadOfTeam.squad.squadId, { sessions }] as const;
      });
      return {
        sessionCount: trends.reduce((count, [, { sessions }]) => count + sessions.length, 0),
        trends: Object.fromEntries(trends),
      };
    }),
  );
};

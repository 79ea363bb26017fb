import * as v from 'valibot';
import {
  CALENDAR_SCHEDULE_SESSIONS,
  DELETE_PLANNED_SESSION,
  SAVE_PLANNED_SESSION_DETAILS,
  SQUAD_SCHEDULE_SESSIONS,
} from '@/core/api/endpoints';
import { listOf, numeric } from '@/core/data/schemas';
import { sendTeamPush } from '../../Attention';
import { dayStartOf } from '../../season/clock';
import { PERSONAL_SQUAD_ID, type PlannedSession, planOf } from '../../season/Plan';
import { teamsOf } from '../../Teams';
import { type RequestContext, refuseUnknown, withWriteAccess } from '../playerRequests';
import { millisOf, type RouteModule, route, textOf } from '../RouteModule';

const MatchDetails = v.object({ gameFormatId: numeric, opponentName: v.string(), kickOffTime: numeric });

/** `time` is in milliseconds, unlike all other times of a plan. */
const PlannedDays = listOf(v.object({ time: numeric, sessionType: v.picklist([0, 1]) }));
const SquadSchedule = v.object({ sessions: PlannedDays });

/**
 * Planned sessions: saves the days of a user (`weeksetup/…`) or of a squad (`coaching/schedule/…`), adds a match's
 * details (`session/planned/…`), and deletes one (`sessions/planned/…`). The calendar's routes return them.
 */
export const planRoutes: RouteModule = (server, state) => {
  const save = (squadId: number, schedule: unknown, { account, request, reply }: RequestContext) => {
    const { output, success } = v.safeParse(PlannedDays, schedule);
    if (!success) {
      return reply.status(400).send({ message: 'The plan is no list of days' });
    }
    const from = millisOf(request.params, 'startTimestamp');
    const to = millisOf(request.params, 'endTimestamp');
    const wanted = output
      .map(({ time, sessionType }) => ({ day: dayStartOf(time), isMatch: sessionType === 1 }))
      .filter(({ day }) => day >= from && day <= to);
    planOf(state, account.playerId).replace(squadId, from, to, wanted);
    return { saved: wanted.length };
  };
  server.put(
    route(CALENDAR_SCHEDULE_SESSIONS),
    withWriteAccess(state, (context) => save(PERSONAL_SQUAD_ID, context.request.body, context)),
  );
  const notifySquad = (squadId: number, { account }: RequestContext) => {
    const team = teamsOf(state).squadOf(account, squadId)?.team;
    if (team) {
      for (const { userId } of teamsOf(state).playersOf(team, squadId)) {
        if (userId !== account.userId) {
          sendTeamPush(state, userId, team.teamName, 'Your coach has changed the schedule.');
        }
      }
    }
  };
  server.put(
    route(SQUAD_SCHEDULE_SESSIONS),
    withWriteAccess(state, (context) => {
      const { params, body } = context.request;
      const { output, success } = v.safeParse(SquadSchedule, body);
      const squadId = Number(textOf(params, 'squadId'));
      const answer = save(squadId, success ? output.sessions : null, context);
      if (success) {
        notifySquad(squadId, context);
      }
      return answer;
    }),
  );

  const withPlannedSession = (answer: (planned: PlannedSession, context: RequestContext) => unknown) =>
    withWriteAccess(state, (context) => {
      const plannedSessionId = Number(textOf(context.request.params, 'plannedSessionId'));
      const planned = planOf(state, context.account.playerId).find(plannedSessionId);
      return planned ? answer(planned, context) : refuseUnknown(context.reply);
    });
  server.patch(
    route(SAVE_PLANNED_SESSION_DETAILS),
    withPlannedSession((planned, { request, reply }) => {
      const { output, success } = v.safeParse(MatchDetails, request.body);
      if (!success) {
        return reply.status(400).send({ message: 'A match has a format, an opponent and a kick-off' });
      }
      const { gameFormatId, opponentName, kickOffTime } = output;
      planned.details = { gameFormatId, opponentName, kickOff: kickOffTime * 1000 };
      return { plannedSessionId: planned.plannedSessionId };
    }),
  );
  server.delete(
    route(DELETE_PLANNED_SESSION),
    withPlannedSession((planned, { account }) => {
      planOf(state, account.playerId).delete(planned);
      return { plannedSessionId: planned.plannedSessionId };
    }),
  );
};

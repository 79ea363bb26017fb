import { profileOf } from '../../Profiles';
import { type Account, perServer, type ServerState } from '../../ServerState';
import { type SquadOfTeam, squadDaysOf } from '../../SquadDays';
import { ownPlansBetween, plannedAnswerOf } from '../../season/answers/plannedSessions';
import { dayCardOf } from '../../season/answers/sessionCards';
import { dayStartOf } from '../../season/clock';
import { type PlannedSession, planOf } from '../../season/Plan';
import type { Session } from '../../season/Session';
import { sessionsOf } from '../../season/Sessions';
import { trainingPlansOf } from '../../TrainingPlans';
import type { RequestContext } from '../playerRequests';
import { teamBadge } from '../teams/teamPictures';

/** The player's rating of the advice, by session id: above 0 if it helped, below 0 if not. */
export const ratingsOf = perServer(() => new Map<number, number>());

export const isOn = (day: number) => (session: Session) => dayStartOf(session.startedAt) === day;

/** What the owners of the player's teams have planned for their squads. */
const squadPlansOf = (state: ServerState, account: Account, from: number, to: number) =>
  squadDaysOf(state)
    .squadsOf(account)
    .flatMap(({ team, squad }) => {
      const owner = state.accountOfUser(team.userId);
      const planned = owner ? planOf(state, owner.playerId).between(from, to) : [];
      return planned
        .filter(({ squadId }) => squadId === squad.squadId)
        .map((session) => ({ team, squad, session }));
    });

/** The player's own plan and those of their squads. */
export const plansOf = (state: ServerState, playerId: number, account: Account, from: number, to: number) => [
  ...ownPlansBetween(state, playerId, from, to),
  ...squadPlansOf(state, account, from, to).map(({ session }) => session),
];

export const squadCardsOf = (
  state: ServerState,
  squadOfTeam: SquadOfTeam,
  day: number,
  { account, request }: RequestContext,
) =>
  squadDaysOf(state)
    .cardsOf(squadOfTeam, day, profileOf(state, account).units)
    .map((card) => ({ ...card, badgeUrl: teamBadge(request, squadOfTeam.team) }));

/** Everything on a player's day: the sessions of the player and their squads, and what is planned. */
export const cardsOf = (state: ServerState, playerId: number, day: number, context: RequestContext) => {
  const { account, request } = context;
  const { units } = profileOf(state, account);
  const all = sessionsOf(state).ofPlayer(playerId);
  const answerOf = (session: PlannedSession) => plannedAnswerOf(state, playerId, session, units);
  return {
    cards: all
      .filter(isOn(day))
      .map((session) => dayCardOf(session, all, units, ratingsOf(state).get(session.sessionId) ?? 0)),
    plannedSessions: ownPlansBetween(state, playerId, day, day).map(answerOf),
    squadCards: squadDaysOf(state)
      .squadsOf(account)
      .flatMap((squadOfTeam) => squadCardsOf(state, squadOfTeam, day, context))
      // Only the home screen's answer contains these values.
      .map(({ sessionId, isFilter, minsPlayed, dayStartTime, ...card }) => card),
    squadSessions: squadPlansOf(state, account, day, day).map(({ team, squad, session }) => ({
      ...answerOf(session),
      squadOwnerUserId: team.userId,
      teamName: team.teamName,
      squadName: squad.squadName,
      badgeUrl: teamBadge(request, team),
    })),
    trainingPlanWorkouts: trainingPlansOf(state, playerId).workoutsBetween(day, day),
  };
};

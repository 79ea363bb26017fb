import * as v from 'valibot';
import {
  CALENDAR_SESSION_DAYS,
  DAY_CARDS,
  DAY_CARDS_BATCH,
  DAY_CARDS_RANGE,
  NEXT_MATCH_DAY,
  SESSION_LATEST,
  TREVANI_SESSION_RATING,
} from '@/core/api/endpoints';
import { flag, listOf, numeric } from '@/core/data/readers';
import type { LatestSessionInfo } from '@/sessions/latest/LatestSessionInfo';
import { profileOf } from '../../Profiles';
import type { Account } from '../../ServerState';
import { type SquadOfTeam, squadDaysOf } from '../../SquadDays';
import { plannedAnswerOf, plannedBetween } from '../../season/answers/plannedSessions';
import { dayCardOf, latestSessionOf, typeOf } from '../../season/answers/sessionCards';
import { DAY_MS, dayStartOf } from '../../season/clock';
import { OWN_CALENDAR, type PlannedSession, planOf } from '../../season/Plan';
import type { Session } from '../../season/Session';
import { sessionsOf } from '../../season/Sessions';
import { trainingPlansOf } from '../../TrainingPlans';
import { type Asker, changingSession, ofPlayer } from '../playerRequests';
import { type RouteModule, route, secondsOf } from '../RouteModule';
import { teamBadge } from '../teams/teamPictures';

const Days = listOf(v.object({ dayStart: numeric }));
const Rating = v.object({ thumbsUp: flag });

const isOn = (day: number) => (session: Session) => dayStartOf(session.startedAt) === day;
const isOwn = ({ squadId }: PlannedSession) => squadId === OWN_CALENDAR;

/** How the calendar marks a planned session; a done one has its type. */
const PLANNED_TYPES = { training: 2, match: 3 };

/** What lies on one day, as pairs of squad and type. */
const dayAnswerOf = (day: number, done: readonly Session[], planned: readonly PlannedSession[]) => {
  const uploaded = done.filter(isOn(day)).map(typeOf);
  const marks = [
    ...uploaded.map((type) => ({ squadId: OWN_CALENDAR, type })),
    ...planned
      .filter((session) => session.day === day)
      .map(({ squadId, isMatch }) => ({ squadId, type: PLANNED_TYPES[isMatch ? 'match' : 'training'] })),
  ];
  return {
    dayStart: day / 1000,
    sessionTypes: marks.map(({ type }) => type).join(),
    uploadedSessionTypes: uploaded.join(),
    squadIdsWithTypes: marks.map(({ squadId, type }) => `${squadId}:${type}`).join(),
  };
};

/**
 * The player's days: which of them hold something (`calendar/…`), their cards (`daycards/…`, for one day, for
 * some or for a range), what is planned next, the latest session, and what they thought of its advice.
 */
export const calendarRoutes: RouteModule = (server, state) => {
  const sessions = sessionsOf(state);
  /** By session: above 0 for advice that helped, below 0 for other. */
  const ratings = new Map<number, number>();

  /** What the owners of the player's teams have planned for their squads. */
  const squadPlansOf = (account: Account, from: number, to: number) =>
    squadDaysOf(state)
      .squadsOf(account)
      .flatMap(({ team, squad }) => {
        const owner = state.accounts.find(({ userId }) => userId === team.userId);
        const planned = owner ? planOf(state, owner.playerId).between(from, to) : [];
        return planned
          .filter(({ squadId }) => squadId === squad.squadId)
          .map((session) => ({ team, squad, session }));
      });

  /** The player's own plan and those of their squads. */
  const plansOf = (playerId: number, account: Account, from: number, to: number) => [
    ...plannedBetween(state, playerId, from, to).filter(isOwn),
    ...squadPlansOf(account, from, to).map(({ session }) => session),
  ];

  const squadCardsOf = (squad: SquadOfTeam, day: number, { account, request }: Asker) =>
    squadDaysOf(state)
      .cardsOf(squad, day, profileOf(state, account).units)
      .map((card) => ({ ...card, badgeUrl: teamBadge(request, squad.team) }));

  const cardsOf = (playerId: number, day: number, asker: Asker) => {
    const { account, request } = asker;
    const { units } = profileOf(state, account);
    const all = sessions.ofPlayer(playerId);
    const planned = plannedBetween(state, playerId, day, day);
    const answerOf = (session: PlannedSession) => plannedAnswerOf(state, playerId, session, units);
    return {
      cards: all
        .filter(isOn(day))
        .map((session) => dayCardOf(session, all, units, ratings.get(session.sessionId) ?? 0)),
      plannedSessions: planned.filter(isOwn).map(answerOf),
      squadCards: squadDaysOf(state)
        .squadsOf(account)
        .flatMap((squad) => squadCardsOf(squad, day, asker))
        .map(({ sessionId, isFilter, minsPlayed, dayStartTime, ...card }) => card),
      squadSessions: squadPlansOf(account, day, day).map(({ team, squad, session }) => ({
        ...answerOf(session),
        squadOwnerUserId: team.userId,
        teamName: team.teamName,
        squadName: squad.squadName,
        badgeUrl: teamBadge(request, team),
      })),
      trainingPlanWorkouts: trainingPlansOf(state, playerId).workoutsBetween(day, day),
    };
  };
  const datedCardsOf = (playerId: number, days: readonly number[], asker: Asker) =>
    days.map((day) => ({ dayTimestamp: day / 1000, ...cardsOf(playerId, day, asker) }));

  server.get(
    route(CALENDAR_SESSION_DAYS),
    ofPlayer(state, (playerId, { account, request: { params } }) => {
      const from = dayStartOf(secondsOf(params, 'fromTimestamp'));
      const to = secondsOf(params, 'toTimestamp');
      const done = sessions
        .ofPlayer(playerId)
        .filter(({ startedAt }) => startedAt >= from && startedAt <= to);
      const planned = plansOf(playerId, account, from, to);
      const days = [...done.map(({ startedAt }) => dayStartOf(startedAt)), ...planned.map(({ day }) => day)];
      return {
        sessionDays: [...new Set(days)].map((day) => dayAnswerOf(day, done, planned)),
        trainingPlanWorkoutDays: trainingPlansOf(state, playerId)
          .workoutsBetween(from, to)
          .map(({ day }) => ({ dayStart: day / 1000 })),
      };
    }),
  );

  server.get(
    route(DAY_CARDS),
    ofPlayer(state, (playerId, asker) =>
      cardsOf(playerId, dayStartOf(secondsOf(asker.request.params, 'dayStartUnixTimestamp')), asker),
    ),
  );
  server.post(
    route(DAY_CARDS_BATCH),
    ofPlayer(state, (playerId, asker) => {
      const { output, success } = v.safeParse(Days, asker.request.body);
      const days = success ? output.map(({ dayStart }) => dayStartOf(dayStart * 1000)) : [];
      return datedCardsOf(playerId, days, asker);
    }),
  );
  server.get(
    route(DAY_CARDS_RANGE),
    ofPlayer(state, (playerId, asker) => {
      const from = dayStartOf(secondsOf(asker.request.params, 'startTimestamp'));
      const length = Math.floor((secondsOf(asker.request.params, 'endTimestamp') - from) / DAY_MS) + 1;
      const days = Array.from({ length: Math.max(0, length) }, (_, index) => from + index * DAY_MS);
      return datedCardsOf(playerId, days, asker);
    }),
  );

  server.get(
    route(NEXT_MATCH_DAY),
    ofPlayer(state, (playerId, { account, request: { params } }) => {
      const from = dayStartOf(secondsOf(params, 'fromTimestamp'));
      const { units } = profileOf(state, account);
      const ahead = plansOf(playerId, account, from, Number.POSITIVE_INFINITY).sort((a, b) => a.day - b.day);
      const answersOf = (planned: readonly PlannedSession[]) =>
        planned.map((session) => plannedAnswerOf(state, playerId, session, units));
      return {
        game: answersOf(ahead.filter(({ isMatch }) => isMatch)),
        training: answersOf(ahead.filter(({ isMatch }) => !isMatch)),
      };
    }),
  );
  server.get(
    route(SESSION_LATEST),
    ofPlayer(state, (playerId, asker): LatestSessionInfo => {
      const { account } = asker;
      const { units } = profileOf(state, account);
      const latest = sessions.ofPlayer(playerId).at(-1);
      return {
        latestSession: latest && latestSessionOf(latest, units),
        hasUserAnySessions: latest !== undefined,
        squadDayCards: squadDaysOf(state)
          .squadsOf(account)
          .flatMap((squad) => {
            const [latestDay] = squadDaysOf(state).daysOf(squad);
            return latestDay === undefined ? [] : squadCardsOf(squad, latestDay, asker);
          })
          .map(({ startTime, coachSessionFilterId, ...card }) => card),
      };
    }),
  );

  server.post(
    route(TREVANI_SESSION_RATING),
    changingSession(state, ({ sessionId }, { request }) => {
      const { output, success } = v.safeParse(Rating, request.body);
      ratings.set(sessionId, success && output.thumbsUp ? 1 : -1);
      return { sessionId };
    }),
  );
};

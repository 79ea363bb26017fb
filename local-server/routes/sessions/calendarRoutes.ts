import * as v from 'valibot';
import { SessionTypes } from '@/calendar/SessionTypes';
import {
  CALENDAR_SESSION_DAYS,
  DAY_CARDS,
  DAY_CARDS_BATCH,
  DAY_CARDS_RANGE,
  NEXT_MATCH_DAY,
  SESSION_LATEST,
  TREVANI_SESSION_RATING,
} from '@/core/api/endpoints';
import { flag, listOf, numeric } from '@/core/data/schemas';
import type { LatestSessionInfo } from '@/sessions/latest/LatestSessionInfo';
import { profileOf } from '../../Profiles';
import { squadDaysOf } from '../../SquadDays';
import { plannedAnswerOf } from '../../season/answers/plannedSessions';
import { latestSessionOf, typeOf } from '../../season/answers/sessionCards';
import { DAY_MS, dayStartOf } from '../../season/clock';
import { PERSONAL_SQUAD_ID, type PlannedSession } from '../../season/Plan';
import type { Session } from '../../season/Session';
import { sessionsOf } from '../../season/Sessions';
import { trainingPlansOf } from '../../TrainingPlans';
import { type RequestContext, withOwnSession, withPlayer } from '../playerRequests';
import { millisOf, type RouteModule, route } from '../RouteModule';
import { cardsOf, isOn, plansOf, ratingsOf, squadCardsOf } from './dayCards';

const Days = listOf(v.object({ dayStart: numeric }));
const Rating = v.object({ thumbsUp: flag });

const { plannedGame, plannedTraining } = SessionTypes;

/** The sessions of one day, played and planned, as pairs of squad and type. */
const dayAnswerOf = (day: number, played: readonly Session[], planned: readonly PlannedSession[]) => {
  const uploaded = played.filter(isOn(day)).map(typeOf);
  const marks = [
    ...uploaded.map((type) => ({ squadId: PERSONAL_SQUAD_ID, type })),
    ...planned
      .filter((session) => session.day === day)
      .map(({ squadId, isMatch }) => ({ squadId, type: isMatch ? plannedGame : plannedTraining })),
  ];
  return {
    dayStart: day / 1000,
    sessionTypes: marks.map(({ type }) => type).join(),
    uploadedSessionTypes: uploaded.join(),
    squadIdsWithTypes: marks.map(({ squadId, type }) => `${squadId}:${type}`).join(),
  };
};

/**
 * The player's days: which of them have sessions (`calendar/…`), their cards (`daycards/…`, for one day, for some
 * or for a range), the next planned sessions, the latest session, and the rating of its advice.
 */
export const calendarRoutes: RouteModule = (server, state) => {
  const sessions = sessionsOf(state);
  const datedCardsOf = (playerId: number, days: readonly number[], context: RequestContext) =>
    days.map((day) => ({ dayTimestamp: day / 1000, ...cardsOf(state, playerId, day, context) }));

  server.get(
    route(CALENDAR_SESSION_DAYS),
    withPlayer(state, (playerId, { account, request: { params } }) => {
      const from = dayStartOf(millisOf(params, 'fromTimestamp'));
      const to = millisOf(params, 'toTimestamp');
      const played = sessions
        .ofPlayer(playerId)
        .filter(({ startedAt }) => startedAt >= from && startedAt <= to);
      const planned = plansOf(state, playerId, account, from, to);
      const days = [
        ...played.map(({ startedAt }) => dayStartOf(startedAt)),
        ...planned.map(({ day }) => day),
      ];
      return {
        sessionDays: [...new Set(days)].map((day) => dayAnswerOf(day, played, planned)),
        trainingPlanWorkoutDays: trainingPlansOf(state, playerId)
          .workoutsBetween(from, to)
          .map(({ day }) => ({ dayStart: day / 1000 })),
      };
    }),
  );

  server.get(
    route(DAY_CARDS),
    withPlayer(state, (playerId, context) =>
      cardsOf(
        state,
        playerId,
        dayStartOf(millisOf(context.request.params, 'dayStartUnixTimestamp')),
        context,
      ),
    ),
  );
  server.post(
    route(DAY_CARDS_BATCH),
    withPlayer(state, (playerId, context) => {
      const { output, success } = v.safeParse(Days, context.request.body);
      const days = success ? output.map(({ dayStart }) => dayStartOf(dayStart * 1000)) : [];
      return datedCardsOf(playerId, days, context);
    }),
  );
  server.get(
    route(DAY_CARDS_RANGE),
    withPlayer(state, (playerId, context) => {
      const from = dayStartOf(millisOf(context.request.params, 'startTimestamp'));
      const length = Math.floor((millisOf(context.request.params, 'endTimestamp') - from) / DAY_MS) + 1;
      const days = Array.from({ length: Math.max(0, length) }, (_, index) => from + index * DAY_MS);
      return datedCardsOf(playerId, days, context);
    }),
  );

  server.get(
    route(NEXT_MATCH_DAY),
    withPlayer(state, (playerId, { account, request: { params } }) => {
      const from = dayStartOf(millisOf(params, 'fromTimestamp'));
      const { units } = profileOf(state, account);
      const ahead = plansOf(state, playerId, account, from, Number.POSITIVE_INFINITY).sort(
        (a, b) => a.day - b.day,
      );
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
    withPlayer(state, (playerId, context): LatestSessionInfo => {
      const { account } = context;
      const { units } = profileOf(state, account);
      const latest = sessions.ofPlayer(playerId).at(-1);
      return {
        latestSession: latest && latestSessionOf(latest, units),
        hasUserAnySessions: latest !== undefined,
        squadDayCards: squadDaysOf(state)
          .squadsOf(account)
          .flatMap((squadOfTeam) => {
            const [latestDay] = squadDaysOf(state).daysOf(squadOfTeam);
            return latestDay === undefined ? [] : squadCardsOf(state, squadOfTeam, latestDay, context);
          })
          .map(({ startTime, coachSessionFilterId, ...card }) => card),
      };
    }),
  );

  server.post(
    route(TREVANI_SESSION_RATING),
    withOwnSession(state, ({ sessionId }, { request }) => {
      const { output, success } = v.safeParse(Rating, request.body);
      ratingsOf(state).set(sessionId, success && output.thumbsUp ? 1 : -1);
      return { sessionId };
    }),
  );
};

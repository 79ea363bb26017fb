import * as v from 'valibot';
import {
  SESSION_ADVICE_CARDS,
  SESSION_DETAILS_CARDS,
  SESSION_FIVE_MIN,
  SESSION_HEATMAP,
  SESSION_INSIGHTS,
  SESSION_POSITIONAL,
  SESSION_POSITIONAL_DATA,
  SESSION_POWER_MAP,
  SESSION_PROCOMPARE,
  SESSION_PROCOMPARE_FEEDBACK,
  SESSION_STATS_DISTANCE,
} from '@/core/api/endpoints';
import { maybe, numeric } from '@/core/data/schemas';
import type { ProComparison } from '@/sessions/details/SessionSplits';
import { profileOf } from '../../Profiles';
import { dayCardOf } from '../../season/answers/sessionCards';
import {
  cardsOf,
  fiveMinutesOf,
  heatmapOf,
  heatOfPlayerAndProfessional,
  powerPlaysOf,
  statisticsOf,
  topSpeedsOf,
} from '../../season/answers/sessionDetails';
import { athleteOf, professionalOf } from '../../season/athletes';
import type { Track } from '../../season/recording/placement';
import { recordingOf } from '../../season/Session';
import { sessionsOf } from '../../season/Sessions';
import { type RequestContext, withOwnSession, withSession } from '../playerRequests';
import { type RouteModule, route, textOf } from '../RouteModule';

const gridOf = ({ request: { query } }: RequestContext) => ({
  along: Number(textOf(query, 'xRes')) || 231,
  across: Number(textOf(query, 'yRes')) || 131,
});

const Feedback = v.object({ liked: maybe(numeric) });

/** Seconds between two places of a track. */
const TRACK_STEP = 2;

const placesOf = ({ east, south }: Track) => {
  const places: [number, number][] = [];
  for (let second = 0; second < east.length; second += TRACK_STEP) {
    places.push([Number((east[second] ?? 0).toFixed(1)), Number((south[second] ?? 0).toFixed(1))]);
  }
  return places;
};

/**
 * One session in detail: cards that compare it with earlier ones, figures by five minutes and by half, maps of
 * heat, power plays and top speed, the track for placing the pitch, and a professional's heat for comparison.
 */
export const sessionDetailsRoutes: RouteModule = (server, state) => {
  const sessions = sessionsOf(state);
  const unitsOf = ({ account }: RequestContext) => profileOf(state, account).units;
  /** The player's rating of the comparison, by session id: 1 for liked, 0 for not liked. */
  const ratings = new Map<number, number | undefined>();

  server.get(
    route(SESSION_DETAILS_CARDS),
    withSession(state, (session, context) =>
      cardsOf(session, sessions.ofPlayer(session.playerId), unitsOf(context)),
    ),
  );
  server.get(
    route(SESSION_FIVE_MIN),
    withSession(state, (session, context) => fiveMinutesOf(session, unitsOf(context))),
  );
  server.get(
    route(SESSION_STATS_DISTANCE),
    withSession(state, (session, context) =>
      statisticsOf(session, sessions.ofPlayer(session.playerId), unitsOf(context)),
    ),
  );
  server.get(
    route(SESSION_HEATMAP),
    withSession(state, (session, context) => heatmapOf(session, sessions.pitchOf(session), gridOf(context))),
  );
  server.get(
    route(SESSION_POWER_MAP),
    withSession(state, (session) => powerPlaysOf(session, sessions.pitchOf(session))),
  );
  server.get(
    route(SESSION_POSITIONAL),
    withSession(state, (session) => topSpeedsOf(session, sessions.pitchOf(session))),
  );
  server.get(
    route(SESSION_POSITIONAL_DATA),
    withSession(state, (session) => ({
      /** Milliseconds, a wall-clock time stored as if it were UTC. */
      startedAt: session.startedAt,
      secondsBetween: TRACK_STEP,
      /** Metres east and south of the ground's fixed point, in which pitches are placed too. */
      places: placesOf(recordingOf(session).track),
    })),
  );

  for (const [path, field] of [
    [SESSION_INSIGHTS, 'insightsData'],
    [SESSION_ADVICE_CARDS, 'adviceCards'],
  ] as const) {
    server.get(
      route(path),
      withSession(
        state,
        (session, context) =>
          dayCardOf(session, sessions.ofPlayer(session.playerId), unitsOf(context), 0)[field],
      ),
    );
  }

  server.get(
    route(SESSION_PROCOMPARE),
    withSession(state, (session, context): ProComparison => {
      if (!session.isSetUp || !session.setUp.isMatch) {
        return {};
      }
      const { player, professional } = heatOfPlayerAndProfessional(
        session,
        sessions.pitchOf(session),
        gridOf(context),
      );
      const { name } = athleteOf(professionalOf(session.playerId));
      return {
        liked: ratings.get(session.sessionId),
        playerHeatMapData: player,
        proHeatMapData: professional,
        proDisplayName: name,
        body: `${name} plays where you play, and runs more. Look where the heat lies beyond yours.`,
      };
    }),
  );
  server.patch(
    route(SESSION_PROCOMPARE_FEEDBACK),
    withOwnSession(state, ({ sessionId }, { request: { body } }) => {
      const { output, success } = v.safeParse(Feedback, body);
      ratings.set(sessionId, success ? output.liked : undefined);
      return { sessionId };
    }),
  );
};

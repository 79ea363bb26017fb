import { BENCHMARKS, NOTABLE_BENCHMARKS } from '@/core/api/endpoints';
import type { BenchmarkRecord, NotableBenchmarks } from '@/leaderboards/benchmarks/BenchmarkRecord';
import { profileOf } from '../../Profiles';
import { measuresIn, type Units } from '../../season/metrics';
import { endOf, figuresOfSession, type Session } from '../../season/Session';
import { sessionsOf } from '../../season/Sessions';
import { type RouteModule, route, withAccount } from '../RouteModule';

const recordOf = (session: Session, units: Units): BenchmarkRecord & { endTimestamp: number } => {
  const figures = figuresOfSession(session);
  return {
    sessionId: session.sessionId,
    startTimestamp: session.startedAt / 1000,
    endTimestamp: endOf(session) / 1000,
    metrics: Object.fromEntries(
      measuresIn(units).map(({ name, unit, read }) => [name, { value: read(figures), unit }]),
    ),
  };
};

/** The player's benchmark tests, the latest first, and the ids of the first and the latest one. */
export const benchmarkRoutes: RouteModule = (server, state) => {
  const testsOf = (playerId: number) =>
    sessionsOf(state)
      .setUpBy(playerId)
      .filter(({ setUp }) => setUp.isBenchmark);

  server.get(
    route(BENCHMARKS),
    withAccount(state, (account) => {
      const { units } = profileOf(state, account);
      const latestFirst = testsOf(account.playerId).reverse();
      return latestFirst.map((session) => recordOf(session, units));
    }),
  );
  server.get(
    route(NOTABLE_BENCHMARKS),
    withAccount(state, ({ playerId }): NotableBenchmarks => {
      const tests = testsOf(playerId);
      return { initialBenchmarkId: tests[0]?.sessionId, recentBenchmarkId: tests.at(-1)?.sessionId };
    }),
  );
};

import { percentOf } from '@/core/figures';
import { type MetricKey, mainMetrics, metricDefinitions } from '@/core/reference/metrics';
import { realSquadsOf, squadSeenBy } from '@/teams/squadsOfTeam';
import type { Team } from '@/teams/Team';
import type { TeamTrendsAnswer } from './TeamTrendsAnswer';

/** Whether a session's figures are averages of its players or sums. */
export const TrendMetricGrouping = { AVERAGE: 'avgMetrics', SUM: 'sumMetrics' } as const;
export type TrendMetricGrouping = (typeof TrendMetricGrouping)[keyof typeof TrendMetricGrouping];

export interface TrendChoice {
  grouping: TrendMetricGrouping;
  metric: MetricKey;
}

const choicesOf = (grouping: TrendMetricGrouping, metrics: typeof mainMetrics): TrendChoice[] =>
  metrics.map(({ Key }) => ({ grouping, metric: Key }));

export const trendChoices: readonly TrendChoice[] = [
  ...choicesOf(TrendMetricGrouping.AVERAGE, mainMetrics),
  ...choicesOf(
    TrendMetricGrouping.SUM,
    mainMetrics.filter(({ hasTotal }) => hasTotal),
  ),
];

interface WantedSquad {
  runvikTeamId: number | null;
  squadId: number | null;
}

/** The wanted squad with its team. If it is gone, or the whole team was wanted, the user's own squad instead. */
export const squadToShow = (playerId: number | null, teams: readonly Team[], wanted: WantedSquad) => {
  const team = teams.find(({ runvikTeamId }) => runvikTeamId === wanted.runvikTeamId) ?? teams[0];
  const squad = team && squadSeenBy(playerId, { ...team, squads: realSquadsOf(team) }, wanted.squadId);
  return team && squad && { team, squad };
};

type TrendSession = NonNullable<NonNullable<TeamTrendsAnswer['trends'][string]>['sessions']>[number];

const MAX_SESSIONS = 8;

export interface TeamTrend {
  /** Already rounded to the digits that are shown. */
  average: string | undefined;
  averagePercentage: number;
  unit: string;
  sessions: { startTime: number; value: number | undefined; unit: string; percentage: number }[];
}

/** A squad's latest sessions with their average, measured against the best one. Undefined without sessions. */
export const teamTrendOf = (
  sessions: readonly TrendSession[],
  { grouping, metric }: TrendChoice,
  sessionType?: number,
): TeamTrend | undefined => {
  const shown = sessions
    .filter(
      (session) =>
        sessionType === undefined || session.isMatchAndTraining || session.sessionType === sessionType,
    )
    .slice(0, MAX_SESSIONS)
    .map(({ startTime, ...session }) => {
      const { value, unit = '' } = session[grouping]?.[metric] ?? {};
      return { startTime, value, unit };
    });
  if (shown.length === 0) {
    return undefined;
  }
  const values = shown.flatMap(({ value }) => value ?? []);
  const best = Math.max(0, ...values);
  const total = values.reduce((sum, value) => sum + value, 0);
  const average =
    values.length > 0 ? (total / values.length).toFixed(metricDefinitions[metric].trendDigits) : undefined;
  return {
    average,
    averagePercentage: percentOf(Number(average ?? 0), best),
    unit: shown.find(({ unit }) => unit !== '')?.unit ?? '',
    sessions: shown.map((session) => ({ ...session, percentage: percentOf(session.value, best) })),
  };
};

import { percentOf } from '@/core/figures';
import type { MetricKey } from '@/core/reference/metrics';
import type { SubPosition } from '@/core/reference/Position';
import { getPositionName } from '@/core/reference/positions';
import type { MetricTotal, PlayerSessionDetail } from './SquadDayAnswer';
import type { SquadSessionDetailsState } from './squadSessionDetailsSlice';

/** The sort orders within a position. Their names are English in every language, like the metrics' names. */
export const SquadMetricSortOptions = {
  METRIC_VALUE_DESC: { Key: 'metricValueDesc', DisplayName: 'Value' },
  PLAYER_NAME_ASC: { Key: 'playerNameAsc', DisplayName: 'Player Name' },
} as const;
export type SquadMetricSort = (typeof SquadMetricSortOptions)[keyof typeof SquadMetricSortOptions]['Key'];

export interface SquadDayRow {
  player: PlayerSessionDetail;
  /** The position in which the player played, such as "Defence". Empty if it is unknown. */
  position: string;
  total?: MetricTotal;
  /** The player's value in percent of the squad's best. */
  percentage: number;
  /** The average of the player's position on the same scale, or the squad's if the position is unknown. */
  averagePercentage: number;
  /** Given only in the first row of each position. */
  positionHeader?: { average: number | undefined };
}

export const figureFor = (totals: readonly MetricTotal[] | null | undefined, metric: MetricKey) =>
  totals?.find(({ metricName }) => metricName === metric);

/** If the totals could not be read, the player's sessions show whether they have synced. */
export const hasSynced = ({ metricTotals, sessions }: PlayerSessionDetail) =>
  (metricTotals ?? sessions).length > 0;

/**
 * The average of the players who have a value: 0 means that they have none. Undefined when nothing is known.
 */
const averageOf = (values: readonly (number | undefined)[]) => {
  const known = values.filter((value) => value !== undefined);
  const counted = known.filter((value) => value > 0);
  if (counted.length === 0) {
    return known.length === 0 ? undefined : 0;
  }
  return counted.reduce((sum, value) => sum + value, 0) / counted.length;
};

const byText = (a: string, b: string) => Number(a > b) - Number(a < b);

type Ranked = Pick<SquadDayRow, 'player' | 'position' | 'total'>;

const ORDERS: Record<SquadMetricSort, (a: Ranked, b: Ranked) => number> = {
  // Players who lack only this value come first, so that the coach notices it.
  metricValueDesc: (a, b) => (b.total?.value ?? Number.MAX_VALUE) - (a.total?.value ?? Number.MAX_VALUE),
  playerNameAsc: (a, b) => byText(a.player.displayName, b.player.displayName),
};

interface Choice {
  metric: MetricKey;
  order: SquadMetricSort;
  subPositions: readonly SubPosition[];
}

/** The players' values, grouped by position. Players who have not synced are left out. */
export const squadDayRows = (
  { playerSessionDetails, bestMetricTotals, avgMetrics }: SquadSessionDetailsState,
  { metric, order, subPositions }: Choice,
): SquadDayRow[] => {
  const best = figureFor(bestMetricTotals, metric)?.value;
  const squadAverage = figureFor(avgMetrics, metric)?.value;

  const ranked = playerSessionDetails
    .filter(hasSynced)
    .map((player) => ({
      player,
      position: getPositionName(subPositions, player.sessions[0]?.subpositionID),
      total: figureFor(player.metricTotals, metric),
    }))
    .sort((a, b) => byText(a.position, b.position) || ORDERS[order](a, b));

  const averageIn = (position: string) =>
    averageOf(ranked.filter((row) => row.position === position).map(({ total }) => total?.value));

  return ranked.map((row, index) => {
    const average = row.position ? averageIn(row.position) : squadAverage;
    return {
      ...row,
      percentage: percentOf(row.total?.value, best),
      averagePercentage: percentOf(average, best),
      positionHeader: row.position === ranked[index - 1]?.position ? undefined : { average },
    };
  });
};

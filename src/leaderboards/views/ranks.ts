import type { MetricKey } from '@/core/reference/metrics';
import { formatNumber } from '@/i18n/format';
import { translateUnit } from '@/i18n/translate';
import type { RankEntry, Rankings } from '@/leaderboards/LeaderboardRecord';

interface RowRange {
  /** The number of rows. */
  size: number;
  /** How many of them are above the player, if there are enough. */
  before: number;
}

/** The rows around the player, or the first ones if the player has no place. */
export const rowsAroundPlayer = (ranks: readonly RankEntry[], { size, before }: RowRange) => {
  const player = ranks.findIndex(({ isCurrentPlayer }) => isCurrentPlayer);
  const start = Math.max(Math.min(player - before, ranks.length - size), 0);
  return ranks.slice(start, start + size);
};

/**
 * The first three places. Until `topRanks` arrive, they come from `ranks`, if that contains the first place.
 */
export const podiumOf = (topRanks: readonly RankEntry[] = [], ranks: readonly RankEntry[] = []) => {
  const hasFirst = ranks.some(({ position }) => position === 1);
  const known = topRanks.length === 0 && hasFirst ? ranks : topRanks;
  return known
    .filter(({ position }) => position > 0)
    .sort((one, other) => one.position - other.position)
    .slice(0, 3);
};

/** A top speed is ranked only after this many sessions. */
const MINIMUM_SESSIONS = 5;

export const needsMoreSessions = (rankings: Rankings | undefined, metric: MetricKey) => {
  const player = rankings?.[metric]?.find(({ isCurrentPlayer }) => isCurrentPlayer);
  return metric === 'topSpeed' && (player?.sessionCount ?? MINIMUM_SESSIONS) < MINIMUM_SESSIONS;
};

/** A place as a sentence for screen readers. */
export const rankName = ({ position, displayName, value, unit }: RankEntry) =>
  `${position}. ${displayName}, ${formatNumber(value)} ${translateUnit(unit)}`.trim();

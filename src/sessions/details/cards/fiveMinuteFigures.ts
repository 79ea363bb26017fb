import { ticksUpTo } from '@/common/charts/ticks';
import { round } from '@/core/figures';

const BLOCK_MINUTES = 5;
const EMPTY_TICKS = [0, 1, 2, 3, 4];

/** The first half's share of a match, from 0 to 1. If the lengths are unknown, both halves count as equal. */
export const firstHalfShare = (firstMinutes?: number, secondMinutes?: number) => {
  const first = Number(firstMinutes);
  const match = first + Number(secondMinutes);
  return match > 0 ? first / match : 0.5;
};

/**
 * The figures for the five-minute chart. The data may include the warm-up and the break, so the bars are divided
 * between the halves in proportion to the halves' lengths.
 */
export const fiveMinuteFigures = (data: readonly number[], firstHalf: number) => {
  const highest = Math.max(0, ...data);
  const from = Math.max(0, highest > 0 ? data.indexOf(highest) : 0) * BLOCK_MINUTES;
  const sum = data.reduce((total, value) => total + value, 0);
  const average = sum > 0 ? sum / data.length : sum;
  const hasValues = highest > 0;
  // The chart is a little taller than its highest bar.
  const top = hasValues ? highest * 1.05 : 4;
  return {
    average,
    shownAverage: round(average, 2),
    highestFrom: from,
    highestTo: from + BLOCK_MINUTES,
    // The server sends a single 0 if nothing was recorded.
    isEmpty: data.length === 1 && data[0] === 0,
    top,
    ticks: hasValues ? ticksUpTo(top, data) : EMPTY_TICKS,
    isSecondHalf: (index: number) => index / data.length >= firstHalf,
  };
};

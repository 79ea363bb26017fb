import { round } from '@/core/figures';
import type { SessionMetricCard } from '@/sessions/details/SessionDetailsCards';

/** How a session's value compares with a target, a best or an average. */
export interface Comparison {
  /** The target, best or average. If it is missing, the difference is missing too. */
  value?: number;
  /** The upper end of a target range, which begins at `value`. */
  maxValue?: number;
  difference?: number;
  sign: '+' | '';
  /** Missing if the session's value equals the target, best or average, or lies inside the target range. */
  verdict?: 'better' | 'worse';
}

const verdictOn = (value: number, min: number, max = min) => {
  if (value > max) return 'better';
  return value < min ? 'worse' : undefined;
};

const NO_COMPARISON: Comparison = { sign: '' };

const compareWith = (value: number, reference?: number, difference?: number): Comparison =>
  reference === undefined
    ? NO_COMPARISON
    : {
        value: reference,
        difference: round(difference ?? value - reference, 2),
        sign: value > reference ? '+' : '',
        verdict: verdictOn(value, reference),
      };

/**
 * A match has a single target value, which the server sends as `target` and again as `targetMaxValue`. If only one of
 * them arrives, it stands for both.
 */
const compareWithMatchTarget = (card: SessionMetricCard): Comparison => {
  const { value, differenceTarget, targetMaxValue } = card;
  const target = card.target ?? targetMaxValue;
  if (target === undefined) {
    return NO_COMPARISON;
  }
  return {
    value: targetMaxValue ?? target,
    difference: round(differenceTarget ?? value - target, 2),
    sign: value > target ? '+' : '',
    verdict: verdictOn(value, target, targetMaxValue),
  };
};

/** A training has a target range. The difference is the distance to that range. */
const compareWithTrainingTarget = (card: SessionMetricCard): Comparison => {
  const { value, target, targetMinValue: min = target, targetMaxValue: max = target } = card;
  if (min === undefined || max === undefined) {
    return NO_COMPARISON;
  }
  return {
    value: min,
    maxValue: max,
    difference: round(Math.max(min - value, value - max, 0), 2),
    sign: value > max ? '+' : '',
    verdict: verdictOn(value, min, max),
  };
};

export const comparisonsOf = (card: SessionMetricCard, isGame: boolean) => ({
  target: isGame ? compareWithMatchTarget(card) : compareWithTrainingTarget(card),
  personalBest: compareWith(card.value, card.personalBest, card.differencePersonalBest),
  average: compareWith(card.value, card.average, card.differenceAverage),
});

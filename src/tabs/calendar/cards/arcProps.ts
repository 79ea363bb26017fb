import appColors from '@/common/styles/appColors';
import legacyColors from '@/common/styles/legacyColors';

const { solidRed, solidOrange, solidGreen } = legacyColors;

/** The arc begins at a sixth of the full circle and covers two thirds of it. */
const START = 1 / 6;
const LENGTH = 2 / 3;
/** The part of the circle over which one colour blends into the next. */
const BLEND = 0.03;

const locationOf = (percentage: number) => START + (percentage / 100) * LENGTH;

/** Grey, since without a target no value is good or bad. */
const UNRATED = { colors: [appColors.GREYS_GREY_5], locations: [START] };

/** Green in the target range, orange close to it, red elsewhere. */
export const getArcProps = (minPercentage = 0, maxPercentage = 0) => {
  if (maxPercentage <= 0) {
    return UNRATED;
  }
  const min = locationOf(minPercentage);
  const max = locationOf(maxPercentage);
  const middle = (START + min) / 2;
  const colors = [solidRed, solidRed, solidOrange, solidOrange, solidGreen, solidGreen];
  const locations = [START, middle - BLEND, middle, min - BLEND, min, max];
  if (maxPercentage >= 100) {
    return { colors, locations };
  }
  const orangeEnd = max + min - middle;
  return {
    colors: [...colors, solidOrange, solidOrange, solidRed, solidRed],
    locations: [...locations, max + BLEND, orangeEnd, orangeEnd + BLEND, 1],
  };
};

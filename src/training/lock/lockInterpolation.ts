import { isIphoneXOrLarger, isSmallIphone } from '@/core/device/deviceChecks';

/** The lock starts at this share of the block's height, plus twice the margin. */
const startOf = () => {
  if (isSmallIphone()) {
    return { share: 0.02, margin: 50 };
  }
  return isIphoneXOrLarger() ? { share: 0.075, margin: 25 } : { share: 0.07, margin: 20 };
};

/** How far down the block the lock moves, as a fraction of the block's height. */
const END = 0.7;

/**
 * How far the lock's content moves down a locked block while the list around it scrolls, so that it stays in view.
 * Returns an input and an output range. `listHeight` is the distance from the list's top to the block's end.
 */
export const lockInterpolation = (blockHeight: number, listHeight: number) => {
  const { share, margin } = startOf();
  const above = listHeight - blockHeight;
  const [start, end] = [blockHeight * share + margin, blockHeight * END];
  const startsAt = above * (1 + share) + 2 * margin;
  const from = Math.max(0, startsAt);
  const to = startsAt + end - start;
  return { inputRange: [from, to > from ? to : from + 1], outputRange: [start + margin, end + margin] };
};

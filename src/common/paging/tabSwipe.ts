/** The distance that a finger must move to change the tab, in points. */
const SWIPE_DISTANCE = 40;

const MIN_OPACITY = 0.2;

export const startOfTab = (widths: readonly number[], index: number) =>
  widths.slice(0, index).reduce((sum, width) => sum + width, 0);

/** The distance from the start of the row to the middle of the tab. */
export const middleOfTab = (widths: readonly number[], index: number) =>
  startOfTab(widths, index) + (widths[index] ?? 0) / 2;

/**
 * During a swipe, the indicator moves towards the next tab and the selected tab's text fades. Returns undefined if
 * the finger has moved farther than to that tab: both then stay as they are.
 */
export const swipeEffect = (widths: readonly number[], selected: number, dx: number) => {
  const width = widths[selected] ?? 0;
  const toNext = (width + (widths[selected + 1] ?? width)) / 2;
  const toPrevious = (width + (widths[selected - 1] ?? width)) / 2;
  if (dx < -toNext || dx > toPrevious) return undefined;
  return { shift: -dx, opacity: Math.max(MIN_OPACITY, 1 - Math.abs(dx) / toNext) };
};

export const tabAfterSwipe = (selected: number, count: number, dx: number) => {
  if (dx <= -SWIPE_DISTANCE) return Math.min(selected + 1, count - 1);
  if (dx > SWIPE_DISTANCE) return Math.max(selected - 1, 0);
  return selected;
};

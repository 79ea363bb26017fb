/** In points. Smaller areas are hard to hit. */
const SMALLEST_TOUCH_AREA = 44;

const missing = (length: number) => Math.max(0, SMALLEST_TOUCH_AREA - length);

/**
 * The touch area to add around a control of this size. Where two areas overlap, the control drawn later gets the
 * tap. Most is added below, so that a link takes no taps from a button above it.
 */
export const touchSlop = (height: number, width = SMALLEST_TOUCH_AREA) => ({
  top: missing(height) / 4,
  bottom: (missing(height) * 3) / 4,
  left: missing(width) / 2,
  right: missing(width) / 2,
});

/** For a control that is high enough by itself, with others close by. */
export const NO_TOUCH_SLOP = {};

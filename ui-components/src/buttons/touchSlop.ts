/** The smallest touch area that is easy to hit, in points. */
const MIN_TOUCH_AREA = 44;

const missing = (length: number) => Math.max(0, MIN_TOUCH_AREA - length);

/**
 * Returns the touch area to add around a control of this size. Where two areas overlap, the control rendered later
 * gets the tap. Most of the area is added below, so that a link doesn't take taps from a button above it.
 */
export const touchSlop = (height: number, width = MIN_TOUCH_AREA) => ({
  top: missing(height) / 4,
  bottom: (missing(height) * 3) / 4,
  left: missing(width) / 2,
  right: missing(width) / 2,
});

/** For a control that is tall enough and has others close to it. */
export const NO_TOUCH_SLOP = {};

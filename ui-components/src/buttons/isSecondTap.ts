import type { GestureResponderEvent } from 'react-native';

const DOUBLE_TAP_MS = 400;
/** A thumb does not come down twice on the same point. */
const SAME_PLACE = 40;

let last = { at: 0, x: 0, y: 0 };

/**
 * Whether a press is the second tap of a double tap. By then the next step's button may lie under the thumb, and
 * a step would be passed that nobody saw. Presses without a place, as by a keyboard, always count.
 */
export const isSecondTap = (press: GestureResponderEvent | undefined) => {
  const { pageX: x, pageY: y } = press?.nativeEvent ?? {};
  if (!x || !y) return false;
  const at = Date.now();
  const isSecond = at - last.at < DOUBLE_TAP_MS && Math.hypot(x - last.x, y - last.y) < SAME_PLACE;
  last = { at, x, y };
  return isSecond;
};

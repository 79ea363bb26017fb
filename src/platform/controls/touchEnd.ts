import type { GestureResponderEvent } from 'react-native';

/** Tells of the end of a touch whose target may be replaced under the finger. A phone's scroll views tell it themselves. */
export const onTouchEnd = (_start: GestureResponderEvent, _callback: () => void) => {};

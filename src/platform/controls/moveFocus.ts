import { AccessibilityInfo, type View } from 'react-native';

/** Takes the screen reader, in a browser the keyboard too, to where what they were on has gone. */
export const moveFocus = (view: View | null) => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
};

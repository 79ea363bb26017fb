import { AccessibilityInfo, type View } from 'react-native';

/** Moves the screen reader's focus, in a browser the keyboard's too, to a view that replaces the focused one. */
export const moveFocus = (view: View | null) => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
};

import { AccessibilityInfo, type View } from 'react-native';

/** Moves a screen reader to a view that replaces the focused one. In a browser, the keyboard's focus moves too. */
export const moveFocus = (view: View | null) => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
};

import { useState } from 'react';
import Analytics from '@/core/analytics/Analytics';
import type { FocusEvents } from './setupAnalytics';

/** Remembers which fields the player has touched. `focusHandler` returns a focus handler that reports `label`. */
export const useFocusEvents = (screen: string, untouched: FocusEvents) => {
  const [focusEvents, setFocusEvents] = useState(untouched);
  const focusHandler = (flag: keyof FocusEvents, label: string) => () => {
    Analytics.trackEvent(screen, label);
    setFocusEvents((flags) => ({ ...flags, [flag]: true }));
  };
  return { focusEvents, focusHandler };
};

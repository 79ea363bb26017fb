import { useState } from 'react';
import Analytics from '@/core/analytics/Analytics';
import type { FocusEvents } from './setupReports';

/** Remembers which fields of a step were touched. `focusHandler` returns a field's focus handler, which tracks `label`. */
export const useFocusEvents = (screen: string, untouched: FocusEvents) => {
  const [focusEvents, setFocusEvents] = useState(untouched);
  const focusHandler = (flag: keyof FocusEvents, label: string) => () => {
    Analytics.trackEvent(screen, label);
    setFocusEvents((flags) => ({ ...flags, [flag]: true }));
  };
  return { focusEvents, focusHandler };
};

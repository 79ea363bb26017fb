import { useState } from 'react';
import Analytics from '@/core/analytics/Analytics';
import type { FocusEvents } from './setupReports';

/** Remembers which fields of a step were touched. `note` returns a field's focus handler, which tracks `label`. */
export const useFocusEvents = (screen: string, untouched: FocusEvents) => {
  const [focusEvents, setFocusEvents] = useState(untouched);
  const note = (flag: keyof FocusEvents, label: string) => () => {
    Analytics.trackEvent(screen, label);
    setFocusEvents((flags) => ({ ...flags, [flag]: true }));
  };
  return { focusEvents, note };
};

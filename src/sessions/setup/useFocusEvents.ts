import { useState } from 'react';
import Analytics from '@/core/analytics/Analytics';
import type { FocusEvents } from './setupReports';

/** Which fields of a step the player has touched. `note` makes a field's handler for that, which also tracks a label. */
export const useFocusEvents = (screen: string, untouched: FocusEvents) => {
  const [focusEvents, setFocusEvents] = useState(untouched);
  const note = (flag: keyof FocusEvents, label: string) => () => {
    Analytics.trackEvent(screen, label);
    setFocusEvents((flags) => ({ ...flags, [flag]: true }));
  };
  return { focusEvents, note };
};

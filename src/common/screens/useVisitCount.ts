import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

/** How often the screen was opened or returned to. 0 for a tab that was never seen. */
export const useVisitCount = () => {
  const isFocused = useIsFocused();
  const [{ visits, wasFocused }, setVisits] = useState({ visits: 0, wasFocused: false });
  if (isFocused !== wasFocused) {
    setVisits({ visits: isFocused ? visits + 1 : visits, wasFocused: isFocused });
  }
  return visits;
};

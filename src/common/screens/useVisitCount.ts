import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

/** How often the user has opened the screen or returned to it. It is 0 for a tab that was never shown. */
export const useVisitCount = () => {
  const isFocused = useIsFocused();
  const [{ visits, wasFocused }, setVisits] = useState({ visits: 0, wasFocused: false });
  if (isFocused !== wasFocused) {
    setVisits({ visits: isFocused ? visits + 1 : visits, wasFocused: isFocused });
  }
  return visits;
};

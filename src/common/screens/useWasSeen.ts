import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

/** False until the screen is first shown. Tabs are mounted from the start, but load nothing before that. */
export const useWasSeen = () => {
  const isFocused = useIsFocused();
  const [wasSeen, setWasSeen] = useState(isFocused);
  if (isFocused && !wasSeen) {
    setWasSeen(true);
  }
  return wasSeen;
};

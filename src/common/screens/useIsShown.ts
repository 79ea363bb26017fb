import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';

/** For an answer that comes late: the user may have left the screen, or opened it on something else. */
export const useIsShown = () => {
  const navigation = use(NavigationContext);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return () => isOpen.current && (navigation?.isFocused() ?? true);
};

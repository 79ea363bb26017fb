import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';

/**
 * Returns a function that says whether this screen is still shown. Call it when an answer arrives: the user may have
 * left the screen or reopened it meanwhile.
 */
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

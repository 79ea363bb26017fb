import { createContext, use, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { SeenContext } from '@/common/screens/SeenContext';
import { moveFocus } from '@/platform/controls/moveFocus';

/** Called by the one title that is shown, of all pages of weeks and months. */
export const ShownTitleContext = createContext<(title: View | null) => void>(() => {});

/** For each page's title: makes it known while its page is shown. */
export const useTitleOfPage = () => {
  const title = useRef<View>(null);
  const tellShown = use(ShownTitleContext);
  const isSeen = use(SeenContext);
  useEffect(() => {
    if (isSeen) {
      tellShown(title.current);
    }
  }, [tellShown, isSeen]);
  return title;
};

/** For the calendar: opening and closing the month takes away the button that was pressed, and goes to the other's. */
export const useShownTitle = (isOpen: boolean) => {
  const shownTitle = useRef<View>(null);
  const wasOpen = useRef(isOpen);
  useEffect(() => {
    if (wasOpen.current === isOpen) {
      return;
    }
    wasOpen.current = isOpen;
    // A chosen day turns the page first.
    const frame = requestAnimationFrame(() => moveFocus(shownTitle.current));
    return () => cancelAnimationFrame(frame);
  }, [isOpen]);
  return (title: View | null) => {
    shownTitle.current = title;
  };
};

import { createContext, use, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import { moveFocus } from '@/platform/controls/moveFocus';

/** Called with the title of the page that is on screen, whether it shows a week or a month. */
export const ShownTitleContext = createContext<(title: View | null) => void>(() => {});

/** Returns the ref for a page's title, and reports that title while the page is on screen. */
export const useTitleOfPage = () => {
  const title = useRef<View>(null);
  const reportShownTitle = use(ShownTitleContext);
  const isSeen = use(VisibilityContext);
  useEffect(() => {
    if (isSeen) {
      reportShownTitle(title.current);
    }
  }, [reportShownTitle, isSeen]);
  return title;
};

/**
 * Moves the focus to the new title when the month opens or closes, since the title that was tapped disappears.
 * Returns the value for `ShownTitleContext`.
 */
export const useShownTitle = (isOpen: boolean) => {
  const shownTitle = useRef<View>(null);
  const wasOpen = useRef(isOpen);
  useEffect(() => {
    if (wasOpen.current === isOpen) {
      return;
    }
    wasOpen.current = isOpen;
    // Waits for a frame, since choosing a day may first turn to another page, which has its own title.
    const frame = requestAnimationFrame(() => moveFocus(shownTitle.current));
    return () => cancelAnimationFrame(frame);
  }, [isOpen]);
  return (title: View | null) => {
    shownTitle.current = title;
  };
};

import { createContext, use, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import { moveFocus } from '@/platform/controls/moveFocus';

/** The function to which a week or a month reports its title when it comes on screen. */
export const ReportTitleContext = createContext<(title: View | null) => void>(() => {});

/**
 * Returns the ref for a page's title. When the page comes on screen, reports its title to `useTitleFocus`.
 */
export const usePageTitleRef = () => {
  const title = useRef<View>(null);
  const reportTitle = use(ReportTitleContext);
  const isVisible = use(VisibilityContext);
  useEffect(() => {
    if (isVisible) {
      reportTitle(title.current);
    }
  }, [reportTitle, isVisible]);
  return title;
};

/**
 * Moves the focus to the new title when the month opens or closes, since the title that was tapped
 * disappears. Returns the value for `ReportTitleContext`.
 */
export const useTitleFocus = (isOpen: boolean) => {
  const shownTitle = useRef<View>(null);
  const wasOpen = useRef(isOpen);
  useEffect(() => {
    // The focus stays where it is when the calendar first appears.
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

import { createContext, use, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import { moveFocus } from '@/platform/controls/moveFocus';

/** A function that receives the title of the week or month that is on screen. */
export const ShownTitleContext = createContext<(title: View | null) => void>(() => {});

/**
 * Returns the ref for a page's title. When the page comes on screen, reports its title to `useTitleFocus`.
 */
export const usePageTitleRef = () => {
  const title = useRef<View>(null);
  const reportShownTitle = use(ShownTitleContext);
  const isVisible = use(VisibilityContext);
  useEffect(() => {
    if (isVisible) {
      reportShownTitle(title.current);
    }
  }, [reportShownTitle, isVisible]);
  return title;
};

/**
 * Moves the focus to the new title when the month opens or closes, since the title that was tapped
 * disappears. Returns the value for `ShownTitleContext`.
 */
export const useTitleFocus = (isOpen: boolean) => {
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

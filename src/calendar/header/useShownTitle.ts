import { createContext, use, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import { moveFocus } from '@/platform/controls/moveFocus';

/** Called with the title of the page that is on screen, whether it shows a week or a month. */
export const ShownTitleContext = createContext<(title: View | null) => void>(() => {});

/** Used by the title of every page. Reports the title while its page is on screen. */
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

/** Opening or closing the month hides the title that was pressed. This moves the focus to the one shown instead. */
export const useShownTitle = (isOpen: boolean) => {
  const shownTitle = useRef<View>(null);
  const wasOpen = useRef(isOpen);
  useEffect(() => {
    if (wasOpen.current === isOpen) {
      return;
    }
    wasOpen.current = isOpen;
    // Waits for a frame: a chosen day may first turn the page, which then has another title.
    const frame = requestAnimationFrame(() => moveFocus(shownTitle.current));
    return () => cancelAnimationFrame(frame);
  }, [isOpen]);
  return (title: View | null) => {
    shownTitle.current = title;
  };
};

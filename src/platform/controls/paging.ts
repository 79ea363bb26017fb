import type { ScrollViewProps, View, ViewStyle } from 'react-native';

/** How a browser's keys and mouse control a row of pages. */
export interface Pager {
  /** -1 opens the previous page, 1 the next one. 0 returns to the current page after a drag that was too short. */
  turnBy: (pages: -1 | 0 | 1) => void;
  /** Called when the mouse starts to drag the pages. */
  hold: () => void;
  release: () => void;
}

/** Makes a scroll view stop at whole pages. Without `pageWidth`, a page is as wide as the view. */
export const pagingProps = (_pager: Pager, _isEnabled = true, pageWidth?: number): ScrollViewProps =>
  pageWidth === undefined
    ? { pagingEnabled: true }
    : { snapToInterval: pageWidth, disableIntervalMomentum: true, decelerationRate: 'fast' };

export const pagerStyle: ViewStyle = {};
export const pageStyle: ViewStyle = {};

/** In a browser, leaves room at both sides, where the neighbours of the shown page can be seen. */
export const edgeStyle = (_width: number): ViewStyle => ({});

/** In a browser, keeps the keyboard's focus out of a view, such as a page that is not shown. */
export const setInert = (_view: View | null, _isInert: boolean) => {};

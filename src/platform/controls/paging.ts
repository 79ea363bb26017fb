import type { ScrollViewProps, View, ViewStyle } from 'react-native';

/** How a browser's keys and mouse control a row of pages. */
export interface Pager {
  /** -1 opens the previous page, 1 the next one. 0 returns to the current page after a drag that was too short. */
  turnBy: (pages: -1 | 0 | 1) => void;
  /** The mouse holds the pages, as a finger does. */
  hold: () => void;
  release: () => void;
}

/** A phone's scroll view stops at whole pages by itself. Without `pageWidth`, a page is as wide as the view. */
export const pagingProps = (_pager: Pager, _isEnabled: boolean, pageWidth?: number): ScrollViewProps =>
  pageWidth === undefined
    ? { pagingEnabled: true }
    : { snapToInterval: pageWidth, disableIntervalMomentum: true, decelerationRate: 'fast' };

export const pagerStyle: ViewStyle = {};
export const pageStyle: ViewStyle = {};

/** Leaves room at both sides in which the neighbours of the shown page can be seen. */
export const edgeStyle = (_width: number): ViewStyle => ({});

/** Keeps the keyboard out of pages that are not shown. */
export const setInert = (_page: View | null, _isInert: boolean) => {};

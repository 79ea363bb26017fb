import type { ScrollViewProps, View, ViewStyle } from 'react-native';

/** What a browser's keys and mouse need of a row of pages. */
export interface Pager {
  /** -1 turns back, 1 turns on, 0 returns to the page that was left. */
  turnBy: (pages: -1 | 0 | 1) => void;
  /** The mouse holds the pages, as a finger does. */
  hold: () => void;
  release: () => void;
}

/** A phone's scroll view turns pages on its own: those as wide as itself, unless it is told how wide they are. */
export const pagingProps = (_pager: Pager, _isEnabled: boolean, pageWidth?: number): ScrollViewProps =>
  pageWidth === undefined
    ? { pagingEnabled: true }
    : { snapToInterval: pageWidth, disableIntervalMomentum: true, decelerationRate: 'fast' };

export const pagerStyle: ViewStyle = {};
export const pageStyle: ViewStyle = {};

/** Lets the neighbours of the shown page be seen at both sides. */
export const edgeStyle = (_width: number): ViewStyle => ({});

/** Keeps the keyboard out of pages that are not shown. */
export const setInert = (_page: View | null, _isInert: boolean) => {};

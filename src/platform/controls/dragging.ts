import type { View, ViewStyle } from 'react-native';

/** The style of a surface whose content the user drags. It keeps the page from scrolling meanwhile. */
export const dragSurfaceStyle: ViewStyle = {};

/** The style of a view that the browser should not redraw while it moves, or while something moves over it. */
export const ownLayerStyle: ViewStyle = {};

/** The style of a view that the user pulls up and down, and whose content scrolls sideways. */
export const pullSurfaceStyle: ViewStyle = {};

/** Keeps a browser from scrolling when the user drags on a surface. Returns a function that ends this. */
export const claimDrags = (_surface: View | null) => () => {};

/** Like `claimDrags`, but sideways drags still scroll. */
export const claimVerticalDrags = (_surface: View | null) => () => {};

import type { View, ViewStyle } from 'react-native';

/** The style of a surface whose content the user drags. It keeps a browser's page from scrolling meanwhile. */
export const dragSurfaceStyle: ViewStyle = {};

/** The style of a view that a browser should not redraw while it moves, or while something moves over it. */
export const ownLayerStyle: ViewStyle = {};

/** The style of a view that the user pulls up and down, and whose content scrolls sideways. */
export const pullSurfaceStyle: ViewStyle = {};

/** Keeps a browser's page from scrolling while the user drags on a surface. Returns a function that ends this. */
export const preventPageScroll = (_surface: View | null) => () => {};

/** Like `preventPageScroll`, but sideways drags still scroll. */
export const preventVerticalPageScroll = (_surface: View | null) => () => {};

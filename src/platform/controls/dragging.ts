import type { View, ViewStyle } from 'react-native';

/** For a surface on which fingers and mouse move what lies there, and nothing else. */
export const dragSurfaceStyle: ViewStyle = {};

/** For what keeps its drawing while it moves, or while something moves over it. */
export const ownLayerStyle: ViewStyle = {};

/** For what is pulled up and down while its content scrolls to the sides. */
export const pullSurfaceStyle: ViewStyle = {};

/** Tells a browser that no drag on a surface is its own. Returns how to end that. */
export const claimDrags = (_surface: View | null) => () => {};

/** The same for vertical drags alone. */
export const claimVerticalDrags = (_surface: View | null) => () => {};

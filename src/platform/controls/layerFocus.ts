import type { View } from 'react-native';

/** Keeps a browser's focus inside a layer until the returned function gives it back. */
export const trapFocus = (_layer: View | null) => () => {};

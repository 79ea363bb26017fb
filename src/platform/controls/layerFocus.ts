import type { View } from 'react-native';

/** Keeps a browser's focus inside a layer. The returned function moves it back to where it was before. */
export const trapFocus = (_layer: View | null) => () => {};

import type { ViewStyle } from 'react-native';

/** The style of a tab's content. On phones, hidden tabs need no style of their own. */
export const tabStyle = (_isShown: boolean): ViewStyle => ({ flex: 1 });

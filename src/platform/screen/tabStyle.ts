import type { ViewStyle } from 'react-native';

/** For the content of a tab. Phones take a tab that lies behind another off the screen by themselves. */
export const tabStyle = (_isShown: boolean): ViewStyle => ({ flex: 1 });

import type { ViewProps } from 'react-native';

/** For the view that holds a row of tabs. A phone has no arrow keys. */
export const tabKeyboardProps: ViewProps = {};

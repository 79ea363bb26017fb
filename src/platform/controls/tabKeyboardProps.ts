import type { ViewProps } from 'react-native';

/** Props for the view that contains a row of tabs. In a browser they let the arrow keys choose a tab. */
export const tabKeyboardProps: ViewProps = {};

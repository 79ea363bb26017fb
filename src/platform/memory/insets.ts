import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const noInsets = { top: 0, bottom: 0, left: 0, right: 0 };

/** The insets are 0 in tests, unless a test provides others. */
export const useInsets = () => use(SafeAreaInsetsContext) ?? noInsets;

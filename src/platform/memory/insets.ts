import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const noInsets = { top: 0, bottom: 0, left: 0, right: 0 };

/** A test's phone has no bars and corners, unless the test puts some around its screen. */
export const useInsets = () => use(SafeAreaInsetsContext) ?? noInsets;

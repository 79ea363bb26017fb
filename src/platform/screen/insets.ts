import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** How much of the screen the phone's own bars and corners cover at each edge. */
export const useInsets = useSafeAreaInsets;

import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';

const height = scaleModerate(54);

export const liveStyles = StyleSheet.create({
  /** For the button and for the box around it. Large enough to be hit with a cold thumb beside the pitch. */
  tallButton: { height, minHeight: height, maxHeight: height },
  scan: { flex: 1 },
  actions: {
    gap: scaleModerate(20),
    paddingHorizontal: scaleModerate(24),
    paddingBottom: scaleModerate(20),
  },
});

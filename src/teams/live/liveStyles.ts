import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';

const height = scaleModerate(54);

export const liveStyles = StyleSheet.create({
  /** Both the button and its box: a target for a cold thumb beside the pitch. */
  tallButton: { height, minHeight: height, maxHeight: height },
  scan: { flex: 1, minHeight: scaleModerate(180) },
  actions: {
    gap: scaleModerate(20),
    paddingHorizontal: scaleModerate(24),
    paddingBottom: scaleModerate(20),
  },
});

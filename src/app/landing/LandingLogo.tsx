import { StyleSheet, View } from 'react-native';
import { scaleModerate, VerticalLogo } from 'ui-components';

/** What is seen before the first screen is there. */
export const LandingLogo = () => (
  <View style={styles.screen}>
    <View style={styles.logo} testID="landingLogo">
      <VerticalLogo />
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'black' },
  logo: { width: '100%', aspectRatio: 1, padding: scaleModerate(50) },
});

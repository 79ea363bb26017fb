import { StyleSheet, View } from 'react-native';
import { scaleModerate, VerticalLogo } from 'ui-components';

/** The logo that is shown until the first screen is ready. */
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

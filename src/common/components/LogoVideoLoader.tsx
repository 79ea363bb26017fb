import { StyleSheet, View } from 'react-native';
import { LogoAnimation } from 'ui-components';

/** Stands in for content that is still loading, and fills its place. */
const LogoVideoLoader = () => (
  <View accessible role="progressbar" aria-busy style={styles.loader}>
    <LogoAnimation />
  </View>
);

export default LogoVideoLoader;

const styles = StyleSheet.create({
  loader: { alignSelf: 'center', width: '100%', height: '100%' },
});

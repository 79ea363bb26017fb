import { StyleSheet, View } from 'react-native';
import { LogoAnimation } from 'ui-components';
import { translate } from '@/i18n/translate';

/** Fills the place of content that is still loading. */
const LogoVideoLoader = () => (
  <View
    accessible
    role="progressbar"
    aria-busy
    aria-label={translate('common.Loading')}
    style={styles.loader}
  >
    <LogoAnimation />
  </View>
);

export default LogoVideoLoader;

const styles = StyleSheet.create({
  loader: { alignSelf: 'center', width: '100%', height: '100%' },
});

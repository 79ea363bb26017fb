import { StyleSheet, View } from 'react-native';
import { useLayer } from 'ui-components/layers/useLayer';
import { translate } from '@/i18n/translate';
import { DefaultSportChoice } from '@/profile/sport/DefaultSportChoice';

/** Without a sport there is nothing below it, so the back button does nothing. */
const stayOpen = () => {};

/** Asks a new player for their sport. */
export const SportChoiceModal = () => (
  <View
    ref={useLayer(true, stayOpen)}
    role="dialog"
    aria-modal
    aria-label={translate('common.My Sport')}
    tabIndex={-1}
    style={styles.layer}
  >
    <DefaultSportChoice ftue />
  </View>
);

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, outlineWidth: 0 } });

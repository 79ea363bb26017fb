import { StyleSheet, View } from 'react-native';
import { HalvornText, Icon, scaleModerate } from 'ui-components';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';

export const BluetoothStatusIndicator = ({ isBleOn }: { isBleOn: boolean }) => (
  <View style={styles.row}>
    <Icon name="bluetooth" size={scaleModerate(16)} accessibilityLabel="Bluetooth" />
    <HalvornText style={[appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, styles.state]}>
      {(isBleOn ? translate('common.On') : translate('common.Off')).toUpperCase()}
    </HalvornText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  state: { marginLeft: scaleModerate(4) },
});

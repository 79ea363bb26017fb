import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { useBlockedBackButton } from '@/common/screens/useBlockedBackButton';
import appColors from '@/common/styles/appColors';
import { BusyIndicator } from './BusyIndicator';

/** Covers a screen while its changes are being saved, so that the user can't tap again or go back meanwhile. */
export const LoaderLayer = () => {
  useBlockedBackButton();
  return <BusyIndicator containerStyle={styles.layer} iconStyle={styles.icon} />;
};

const SIZE = scaleModerate(40);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: `${appColors.HALVORN_BLACK_101010}cc` },
  icon: { width: SIZE, height: SIZE },
});

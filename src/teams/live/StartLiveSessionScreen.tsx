import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  BluetoothScanAnimation,
  HalvornText,
  HeaderBrandedView,
  OutlineButton,
  scaleModerate,
} from 'ui-components';
import { openExternalUrl } from '@/common/alerts/openExternalUrl';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { H1_LIVE_HELP_URL } from '@/core/config/AppConfig';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { useAnnouncement } from '@/platform/controls/fieldError';
import { DevicesFound } from './DevicesFound';
import { scanForDevices } from './liveDataActions';
import { selectIsScanningDevices } from './liveSessionSelectors';
import { liveStyles } from './liveStyles';
import { StartButtonContainer } from './StartButtonContainer';

/** Looks for the squad's devices, until the session starts. */
export const StartLiveSessionScreen = () => {
  const dispatch = useAppDispatch();
  const isScanning = useAppSelector(selectIsScanningDevices);
  const [hasFailed, setHasFailed] = useState(false);

  const failure = hasFailed ? 'No device could be read. Check Bluetooth and your connection.' : undefined;
  useAnnouncement(failure);

  const scan = async () => {
    setHasFailed(false);
    setHasFailed(!(await dispatch(scanForDevices())));
  };

  return (
    <>
      <HeaderBrandedView rightIcon="icon24PxHelp" rightIconFunc={() => openExternalUrl(H1_LIVE_HELP_URL)} />
      <BluetoothScanAnimation showAnimation={isScanning} onPress={scan} style={liveStyles.scan} />
      <View style={liveStyles.actions}>
        <View>
          <DevicesFound />
          <View accessibilityLiveRegion="polite">
            <HalvornText style={styles.failure}>{failure}</HalvornText>
          </View>
        </View>
        <OutlineButton
          noFlex
          onPress={scan}
          disabled={isScanning}
          style={liveStyles.tallButton}
          containerStyle={liveStyles.tallButton}
        >
          {translate('liveStartScreen.devices-scan').toUpperCase()}
        </OutlineButton>
      </View>
      <StartButtonContainer />
    </>
  );
};

const styles = StyleSheet.create({
  failure: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
    minHeight: scaleModerate(44),
    marginTop: scaleModerate(4),
    textAlign: 'center',
    color: appColors.SEMANTIC_WARNING_YELLOW_LIGHT,
  },
});

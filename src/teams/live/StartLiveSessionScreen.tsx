import { useState } from 'react';
import { View } from 'react-native';
import { BluetoothScanAnimation, HeaderBrandedView, OutlineButton } from 'ui-components';
import { openExternalUrl } from '@/common/alerts/openExternalUrl';
import { useLoad } from '@/common/loading/useLoad';
import { H1_LIVE_HELP_URL } from '@/core/config/AppConfig';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { loadOwnedDevices, scanForDevices } from './liveDataActions';
import { selectIsScanningDevices } from './liveSessionSelectors';
import { liveStyles } from './liveStyles';
import { ReadingStatus } from './ReadingStatus';
import { StartButtonContainer } from './StartButtonContainer';

/** Looks for the squad's devices, until the session starts. */
export const StartLiveSessionScreen = () => {
  const dispatch = useAppDispatch();
  const isScanning = useAppSelector(selectIsScanningDevices);
  const [hasFailed, setHasFailed] = useState(false);
  // Loads the account's devices before the first scan, which may take place on a pitch without a network.
  useLoad(loadOwnedDevices);

  const scan = async () => {
    setHasFailed(false);
    setHasFailed(!(await dispatch(scanForDevices())));
  };

  return (
    <>
      <HeaderBrandedView rightIcon="icon24PxHelp" rightIconFunc={() => openExternalUrl(H1_LIVE_HELP_URL)} />
      <BluetoothScanAnimation showAnimation={isScanning} onPress={scan} style={liveStyles.scan} />
      <View style={liveStyles.actions}>
        <ReadingStatus hasFailed={hasFailed} />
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

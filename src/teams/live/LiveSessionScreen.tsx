import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { BluetoothScanAnimation, HalvornButton, HeaderBrandedView } from 'ui-components';
import { useAppDispatch } from '@/core/store/hooks';
import { DevicesRead } from './DevicesRead';
import { readDeviceData, stopLiveDataSession } from './liveDataActions';
import { liveStyles } from './liveStyles';
import { repeatInView } from './repeatInView';

const PAUSE_BETWEEN_READINGS_MS = 5000;

const noPress = () => {};

/** The running session. While it is mounted, the known devices are read again and again. */
export const LiveSessionScreen = () => {
  const dispatch = useAppDispatch();
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(
    () =>
      repeatInView(async () => setHasFailed(!(await dispatch(readDeviceData()))), PAUSE_BETWEEN_READINGS_MS),
    [dispatch],
  );
  return (
    <>
      <HeaderBrandedView />
      <BluetoothScanAnimation showAnimation onPress={noPress} style={liveStyles.scan} />
      <View style={liveStyles.actions}>
        <DevicesRead hasFailed={hasFailed} />
        <HalvornButton
          primary
          noFlex
          onPress={() => dispatch(stopLiveDataSession())}
          buttonStyle={liveStyles.tallButton}
          childrenContainerStyle={liveStyles.tallButton}
        >
          END SESSION
        </HalvornButton>
      </View>
    </>
  );
};

import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { BluetoothScanAnimation, HalvornButton, HeaderBrandedView } from 'ui-components';
import { useAppDispatch } from '@/core/store/hooks';
import { readDeviceData, stopLiveDataSession } from './liveDataActions';
import { liveStyles } from './liveStyles';
import { pollInForeground } from './pollInForeground';
import { ReadingStatus } from './ReadingStatus';

const READING_PAUSE_MS = 5000;

/** The animation starts a scan when it is tapped, but only while it stands still. Here it never does. */
const noop = () => {};

/** The screen of the running session. While it is open, the app reads the known devices again and again. */
export const LiveSessionScreen = () => {
  const dispatch = useAppDispatch();
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(
    () => pollInForeground(async () => setHasFailed(!(await dispatch(readDeviceData()))), READING_PAUSE_MS),
    [dispatch],
  );
  return (
    <>
      <HeaderBrandedView />
      <BluetoothScanAnimation showAnimation onPress={noop} style={liveStyles.scan} />
      <View style={liveStyles.actions}>
        <ReadingStatus hasFailed={hasFailed} />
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

import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import {
  BluetoothScanAnimation,
  HalvornButton,
  HalvornText,
  LogoAnimation,
  TrophyAnimation,
} from 'ui-components';
import { ANIMATION_TYPES, ModAnimator } from '@/common/cards/ModAnimator';
import { ModSuccessBackground } from '@/common/cards/ModSuccessBackground';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import { DataTransferMode, PodMode } from '@/pod/PodMode';
import { DeviceComponentType } from '../../src/tabs/devices/picture/DeviceComponentType';
import type { PodLightingData } from '../../src/tabs/devices/picture/podLightOf';
import { TrackerDeviceImage } from '../../src/tabs/devices/views/TrackerDeviceImage';
import { Kept } from '../Kept';
import { reportPress } from '../reports';
import { Row, Specimen } from '../Specimen';

/** Adds a button that replays an animation which plays only once. */
const Replayed = ({ children }: { children: ReactNode }) => {
  const [count, setCount] = useState(0);
  return (
    <>
      <View key={count} style={{ flex: 1 }}>
        {children}
      </View>
      <HalvornButton secondary noFlex onPress={() => setCount(count + 1)}>
        AGAIN
      </HalvornButton>
    </>
  );
};

const lights: readonly [string, Partial<PodLightingData>][] = [
  ['connecting', { isPairing: true }],
  ['data transfer', { dataTransferMode: DataTransferMode.Syncing }],
  ['recording', { podMode: PodMode.Active }],
  ['charging', { podMode: PodMode.Charging }],
  ['full battery', { podMode: PodMode.Charging, batteryLevel: 100 }],
  ['low battery', { podMode: PodMode.Standby, batteryLevel: 10 }],
];

const darkPod: PodLightingData = {
  isPairing: false,
  isBusy: false,
  podMode: PodMode.Unknown,
  dataTransferMode: DataTransferMode.Inactive,
  progress: 0,
  batteryLevel: 60,
};

export const AnimationSection = () => (
  <>
    <Specimen name="LogoAnimation" height={200}>
      <LogoAnimation />
    </Specimen>
    <Specimen name="BluetoothScanAnimation: a tap starts and ends the scan">
      <Kept name="BluetoothScanAnimation" start={false}>
        {(isScanning, change) => (
          <>
            <BluetoothScanAnimation
              showAnimation={isScanning}
              onPress={() => change(true)}
              style={{ height: 260 }}
            />
            <HalvornButton secondary noFlex disabled={!isScanning} onPress={() => change(false)}>
              STOP
            </HalvornButton>
          </>
        )}
      </Kept>
    </Specimen>
    <Specimen name="TrophyAnimation">
      <TrophyAnimation />
    </Specimen>
    <Specimen name="BusyIndicator">
      <BusyIndicator />
    </Specimen>
    <Specimen name="TrackerDeviceImage with the pod's lights">
      <Row>
        {lights.map(([name, light]) => (
          <View key={name} style={{ alignItems: 'center' }}>
            <TrackerDeviceImage
              deviceComponentType={DeviceComponentType.RUNVIK}
              podLightingData={{ ...darkPod, ...light }}
              style={{ width: 86, height: 138 }}
            />
            <HalvornText>{name}</HalvornText>
          </View>
        ))}
      </Row>
    </Specimen>
    <Specimen name="ModAnimator: Tick" height={340}>
      <Replayed>
        <ModAnimator
          animationType={ANIMATION_TYPES.tick}
          style={{ flex: 1 }}
          onAnimationEnd={reportPress('Tick')}
        />
      </Replayed>
    </Specimen>
    <Specimen name="ModSuccessBackground" height={560}>
      <Replayed>
        <ModSuccessBackground modSportId={1} showCompleteAnim onAnimEnd={reportPress('Complete')} />
      </Replayed>
    </Specimen>
  </>
);

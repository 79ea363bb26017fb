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
import { Example, Row } from '../Example';
import { reportPress } from '../reports';
import { WithState } from '../WithState';

/** Adds a button that replays an animation which plays only once. */
const Replayable = ({ children }: { children: ReactNode }) => {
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
    <Example name="LogoAnimation" height={200}>
      <LogoAnimation />
    </Example>
    <Example name="BluetoothScanAnimation: a tap starts and ends the scan">
      <WithState name="BluetoothScanAnimation" initialValue={false}>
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
      </WithState>
    </Example>
    <Example name="TrophyAnimation">
      <TrophyAnimation />
    </Example>
    <Example name="BusyIndicator">
      <BusyIndicator />
    </Example>
    <Example name="TrackerDeviceImage with the pod's lights">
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
    </Example>
    <Example name="ModAnimator: Tick" height={340}>
      <Replayable>
        <ModAnimator
          animationType={ANIMATION_TYPES.tick}
          style={{ flex: 1 }}
          onAnimationEnd={reportPress('Tick')}
        />
      </Replayable>
    </Example>
    <Example name="ModSuccessBackground" height={560}>
      <Replayable>
        <ModSuccessBackground modSportId={1} showCompleteAnim onAnimEnd={reportPress('Complete')} />
      </Replayable>
    </Example>
  </>
);

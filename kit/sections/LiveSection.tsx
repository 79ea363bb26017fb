import { useRef } from 'react';
import {
  BatteryIndicator,
  DeviceControlBar,
  DeviceInfoModal,
  DeviceManagementCard,
  HalvornButton,
  LiveDataRow,
  PodSeenIndicator,
  type SheetHandle,
  SignalIndicator,
} from 'ui-components';
import { Portal } from '@/common/components/Portal';
import { Example, Row } from '../Example';
import { reportPress } from '../reports';

const info = [
  { title: 'Battery', value: '55%' },
  { title: 'Signal', value: '-91dBm' },
];

const Sheets = () => {
  const bar = useRef<SheetHandle>(null);
  const sheet = useRef<SheetHandle>(null);
  return (
    <>
      <DeviceManagementCard
        deviceID="100396"
        assignedStatus="Unassigned"
        batteryStatus={50}
        signalStatus={-32}
        secondsSinceSeen={25}
        checkBoxAction={(isChecked) => (isChecked ? bar.current?.open() : bar.current?.close())}
        longPressAction={() => sheet.current?.open()}
      />
      <HalvornButton primary noFlex onPress={() => sheet.current?.open()}>
        OPEN INFO
      </HalvornButton>
      <Portal>
        <DeviceControlBar
          modalRef={bar}
          adjustToContentHeight
          turnOffText="Turn Off"
          swapText="Swap"
          assignText="Assign"
          buzzText="Buzz"
          turnOffAction={reportPress('Turn Off')}
          swapAction={reportPress('Swap')}
          assignAction={reportPress('Assign')}
          buzzAction={reportPress('Buzz')}
        />
        <DeviceInfoModal modalRef={sheet} listHeader="ORBANI 100397" listData={info} />
      </Portal>
    </>
  );
};

export const LiveSection = () => (
  <>
    <Example name="PodSeenIndicator, BatteryIndicator, SignalIndicator">
      <Row>
        {[10, 45, 90].map((seconds) => (
          <PodSeenIndicator key={seconds} secondsSinceSeen={seconds} radius={6} />
        ))}
      </Row>
      <Row>
        {[100, 60, 40, 10, 2].map((level) => (
          <BatteryIndicator key={level} batteryLevel={level} />
        ))}
      </Row>
      <Row>
        {[-20, -50, -68, -75, -90].map((strength) => (
          <SignalIndicator key={strength} signalStrength={strength} secondsSinceSeen={5} />
        ))}
      </Row>
    </Example>
    <Example name="LiveDataRow">
      <LiveDataRow name="Mara" secondsSinceSeen={4} metricValue={4210} metricUnit="m" progressPercent={72} />
    </Example>
    <Example name="DeviceManagementCard, DeviceControlBar, DeviceInfoModal">
      <Sheets />
    </Example>
  </>
);

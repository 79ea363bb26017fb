import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  DeviceControlBar,
  DeviceInfoModal,
  DeviceManagementCard,
  HalvornButton,
  HalvornText,
  type SheetHandle,
  scaleModerate,
} from 'ui-components';
import { showAlert } from '@/common/alerts/alertUtil';
import { Portal } from '@/common/components/Portal';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appTypography from '@/common/styles/appTypography';

dayjs.extend(relativeTime);

const showAction = (name: string) => showAlert(name, '');

const exampleInfo = () => [
  { title: 'Device Firmware', value: 'v1.0.0' },
  { title: 'BT Firmware', value: 'v1.2.2' },
  { title: 'Signal', value: '-91dBm' },
  { title: 'Battery', value: '55%' },
  { title: 'Last Seen', value: dayjs('2022-09-08 12:49:00').fromNow() },
];

/**
 * Shows how a coach will manage the devices. It reaches no real device: all values are examples, and each action only
 * says its name.
 */
export const LiveDeviceScreen = () => {
  const controlBar = useRef<SheetHandle>(null);
  const infoSheet = useRef<SheetHandle>(null);
  const [info] = useState(exampleInfo);

  const openControls = () => controlBar.current?.open();
  const closeControls = () => {
    controlBar.current?.close();
    showAction('Action Triggered on Close');
  };
  const openInfo = () => infoSheet.current?.open();

  return (
    <SafeAreaScreen testID="liveDevicesScreen">
      <ScreenHeader headerText="Selected" />
      <ScrollView contentContainerStyle={styles.content}>
        <HalvornText style={appTypography.LABEL_1}>IN SESSION</HalvornText>
        <DeviceManagementCard
          deviceID="100396"
          assignedStatus="Unassigned"
          batteryStatus={50}
          signalStatus={-32}
          secondsSinceSeen={25}
          checkBoxAction={(isChecked) => (isChecked ? openControls() : closeControls())}
          longPressAction={openInfo}
        />
        <View style={styles.buttons}>
          <HalvornButton primary noFlex onPress={openControls}>
            Open Control Bar
          </HalvornButton>
          <HalvornButton secondary noFlex onPress={closeControls}>
            Close Control Bar
          </HalvornButton>
          <HalvornButton primary noFlex onPress={openInfo}>
            Open Device Info
          </HalvornButton>
        </View>
      </ScrollView>
      <DeviceControlBar
        modalRef={controlBar}
        adjustToContentHeight
        turnOffText="Turn Off"
        swapText="Swap"
        assignText="Assign"
        buzzText="Buzz"
        turnOffAction={() => showAction('Turn Off Device')}
        swapAction={() => showAction('Swap Device Status')}
        assignAction={() => showAction('Assign Device')}
        buzzAction={() => showAction('Buzz Device')}
      />
      <Portal>
        <DeviceInfoModal modalRef={infoSheet} listHeader="ORBANI 100397" listData={info} />
      </Portal>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  content: { gap: scaleModerate(16), padding: scaleModerate(16) },
  buttons: { gap: scaleModerate(12), marginTop: scaleModerate(16) },
});

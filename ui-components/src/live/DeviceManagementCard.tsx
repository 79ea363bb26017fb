import { Pressable, StyleSheet, View } from 'react-native';
import { HalvornOneCard } from 'ui-components/cards/HalvornOneCard';
import CheckBox from 'ui-components/checks/CheckBox';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { BatteryIndicator } from './BatteryIndicator';
import { PodSeenIndicator } from './PodSeenIndicator';
import { SignalIndicator } from './SignalIndicator';

interface DeviceManagementCardProps {
  deviceID: string;
  assignedStatus: string;
  /** In percent. */
  batteryStatus: number;
  /** In dBm. */
  signalStatus: number;
  secondsSinceSeen: number | undefined;
  /** The initial state. */
  checked?: boolean;
  checkBoxAction: (isChecked: boolean) => void;
  longPressAction: () => void;
}

/** Shows the state of a device. A long press opens its details. */
export const DeviceManagementCard = ({
  deviceID,
  assignedStatus,
  batteryStatus,
  signalStatus,
  secondsSinceSeen,
  checked,
  checkBoxAction,
  longPressAction,
}: DeviceManagementCardProps) => (
  <HalvornOneCard ignoreHeader cardContainerStyle={styles.card} cardBodyStyle={styles.body}>
    <Pressable
      onLongPress={longPressAction}
      style={({ pressed }) => [styles.content, pressed && styles.pressed]}
      testID={deviceID}
    >
      <View style={styles.row}>
        <HalvornText style={uiKitTypography.CAPTION_2}>{`${batteryStatus}%`}</HalvornText>
        <BatteryIndicator batteryLevel={batteryStatus} />
        <SignalIndicator signalStrength={signalStatus} secondsSinceSeen={secondsSinceSeen} />
        <CheckBox checked={checked} onChange={checkBoxAction} accessibilityLabel={deviceID} />
      </View>
      <HalvornText style={uiKitTypography.BODY_2} numberOfLines={1}>
        {assignedStatus}
      </HalvornText>
      <View style={styles.device}>
        <PodSeenIndicator secondsSinceSeen={secondsSinceSeen} radius={4} />
        <HalvornText style={uiKitTypography.CAPTION_1} numberOfLines={1}>
          {deviceID}
        </HalvornText>
      </View>
    </Pressable>
  </HalvornOneCard>
);

const styles = StyleSheet.create({
  card: { width: scaleModerate(164), height: scaleModerate(100) },
  body: { flex: 1, padding: 0 },
  content: { flex: 1, justifyContent: 'space-between', padding: scaleModerate(12) },
  pressed: { opacity: 0.6 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  device: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(6) },
});

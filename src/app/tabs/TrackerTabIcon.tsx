import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import appColors from '@/common/styles/appColors';
import { useAppSelector } from '@/core/store/hooks';
import { LOW_BATTERY } from '@/pod/lowBattery';
import { TAB_ICON_SIZE } from './TabIcon';

const iconFor = (batteryLevel: number | null | undefined, focused: boolean) => {
  if (batteryLevel && batteryLevel > 0 && batteryLevel <= LOW_BATTERY) {
    return 'tracker_lowBattery';
  }
  return focused ? 'activeTracker' : 'tracker';
};

/** The pod in the tab bar. It shows when the battery is low and when the pod is working. */
export const TrackerTabIcon = ({ focused }: { focused: boolean }) => {
  const icon = useAppSelector(({ pod }) => iconFor(pod.batteryLevel, focused));
  const isBusy = useAppSelector(({ pod }) => pod.isBusy);
  return (
    <View style={styles.picture}>
      <Icon name={icon} size={TAB_ICON_SIZE} />
      {isBusy && (
        <View style={styles.badge} testID="trackerTabBusy">
          <BusyIndicator iconStyle={styles.busy} />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  picture: { margin: scaleModerate(5) },
  badge: {
    position: 'absolute',
    left: scaleModerate(16),
    bottom: scaleModerate(16),
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.HALVORN_ORANGE_FF_5500,
  },
  busy: { width: 12, height: 12 },
});

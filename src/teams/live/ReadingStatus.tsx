import { StyleSheet, View } from 'react-native';
import { HalvornText, scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAnnouncement } from '@/platform/controls/screenReader';
import { DeviceCount } from './DeviceCount';

/** Shows how many devices are known, and whether the last attempt to read them failed. */
export const ReadingStatus = ({ hasFailed }: { hasFailed: boolean }) => {
  const failure = hasFailed ? 'No device could be read. Check Bluetooth and your connection.' : undefined;
  useAnnouncement(failure);
  return (
    <View>
      <DeviceCount />
      <View accessibilityLiveRegion="polite">
        <HalvornText style={styles.failure}>{failure}</HalvornText>
      </View>
    </View>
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

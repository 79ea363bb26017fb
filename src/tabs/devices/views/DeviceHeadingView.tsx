import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { HalvornText, scaleModerate } from 'ui-components';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import appTypography from '@/common/styles/appTypography';
import { useAnnouncement } from '@/platform/controls/screenReader';
import { DeviceComponentType } from '@/tabs/devices/picture/DeviceComponentType';

interface DeviceHeadingViewProps {
  deviceComponentType?: DeviceComponentType;
  headingText?: string;
}

/** Says what the pod is doing. The text changes without a tap, so screen readers announce it. */
export const DeviceHeadingView = ({ deviceComponentType, headingText }: DeviceHeadingViewProps) => {
  useAnnouncement(use(VisibilityContext) ? headingText : undefined);
  return (
    <View accessibilityLiveRegion="polite">
      <HalvornText
        isHeading
        style={[
          appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
          styles.heading,
          deviceComponentType === DeviceComponentType.RUNVIK_STRIVON && styles.abovePictures,
        ]}
      >
        {headingText}
      </HalvornText>
    </View>
  );
};

const styles = StyleSheet.create({
  heading: { textAlign: 'center', marginBottom: scaleModerate(8) },
  abovePictures: { marginBottom: scaleModerate(20) },
});

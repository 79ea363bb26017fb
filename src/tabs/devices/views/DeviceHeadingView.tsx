import { StyleSheet } from 'react-native';
import { HalvornText, scaleModerate } from 'ui-components';
import appTypography from '@/common/styles/appTypography';
import { DeviceComponentType } from '@/tabs/devices/picture/DeviceComponentType';

interface DeviceHeadingViewProps {
  deviceComponentType?: DeviceComponentType;
  headingText?: string;
}

export const DeviceHeadingView = ({ deviceComponentType, headingText }: DeviceHeadingViewProps) => (
  <HalvornText
    style={[
      appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
      styles.heading,
      deviceComponentType === DeviceComponentType.RUNVIK_STRIVON && styles.abovePictures,
    ]}
  >
    {headingText}
  </HalvornText>
);

const styles = StyleSheet.create({
  heading: { textAlign: 'center', marginBottom: scaleModerate(8) },
  abovePictures: { marginBottom: scaleModerate(20) },
});

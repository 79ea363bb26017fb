import { Image, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import earlierBrandTracker from '@/common/img/earlierBrandTracker.png';
import ownBrandPod from '@/common/img/ownBrandPod.png';
import { DeviceComponentType } from '@/tabs/devices/picture/DeviceComponentType';
import type { PodLightingData } from '@/tabs/devices/picture/podLightOf';
import { TrackerLightIndicator } from './TrackerLightIndicator';

interface TrackerDeviceImageProps {
  deviceComponentType?: DeviceComponentType;
  /** Must set a width and a height. */
  style: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Lights the picture as the pod itself is lit. */
  podLightingData?: PodLightingData;
}

export const TrackerDeviceImage = ({
  deviceComponentType,
  style,
  imageStyle,
  podLightingData,
}: TrackerDeviceImageProps) => (
  <View style={style}>
    <Image
      source={deviceComponentType === DeviceComponentType.RUNVIK ? ownBrandPod : earlierBrandTracker}
      style={[styles.picture, imageStyle]}
      resizeMode="contain"
    />
    {podLightingData && <TrackerLightIndicator podLightingData={podLightingData} style={styles.light} />}
  </View>
);

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
  light: { position: 'absolute', alignSelf: 'center', bottom: '28%', height: '60%', aspectRatio: 1 },
});

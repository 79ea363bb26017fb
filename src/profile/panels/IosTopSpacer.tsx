import { View } from 'react-native';
import { isIOS } from '@/platform/device/os';

interface IosTopSpacerProps {
  spacerHeight: number;
  colorValue: string;
}

/** A scroll view's first item. On an iPhone, it colours the area above content that the user pulls down. */
export const IosTopSpacer = ({ spacerHeight, colorValue }: IosTopSpacerProps) =>
  isIOS() && (
    <View
      style={{
        position: 'absolute',
        top: -spacerHeight,
        left: 0,
        right: 0,
        height: spacerHeight,
        backgroundColor: colorValue,
      }}
    />
  );

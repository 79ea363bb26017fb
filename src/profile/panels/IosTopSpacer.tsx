import { View } from 'react-native';
import { isIOS } from '@/platform/device/os';

interface IosTopSpacerProps {
  spacerHeight: number;
  colorValue: string;
}

/** Goes first in a scroll view, so that the area above overscrolled content has the content's colour on an iPhone. */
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

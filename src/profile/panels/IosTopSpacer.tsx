import { View } from 'react-native';
import { isIOS } from '@/platform/device/os';

interface IosTopSpacerProps {
  spacerHeight: number;
  colorValue: string;
}

/** Stands first in a scroll view: what an iPhone shows above pulled content then has the content's colour. */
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

import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { HalvornButton } from 'ui-components/buttons/HalvornButton';
import { PickerControl } from '@/platform/controls/PickerControl';
import type { PickerControlProps, PickerValue } from '@/platform/controls/PickerItem';
import { isIOS } from '@/platform/device/os';
import { WheelSheet } from './WheelSheet';

interface PickerCoreProps<Value extends PickerValue> extends Omit<PickerControlProps<Value>, 'isWheel'> {
  /** iOS: whether the wheel is in view. Elsewhere the system opens its list by itself. */
  isOpen: boolean;
  /** iOS: the wheel was closed, in whatever way; its value stays chosen. */
  onClose: () => void;
  doneText: string;
  doneStyle: StyleProp<TextStyle>;
  barStyle?: StyleProp<ViewStyle>;
  wheelStyle?: StyleProp<ViewStyle>;
}

/**
 * The control in every picker of the app: on iOS a wheel that slides in, elsewhere the system's own list. That list
 * opens by a tap on this control, which lies invisibly over its parent view.
 */
export const PickerCore = <Value extends PickerValue>({
  isOpen,
  onClose,
  doneText,
  doneStyle,
  barStyle,
  wheelStyle,
  ...control
}: PickerCoreProps<Value>) =>
  isIOS() ? (
    <WheelSheet
      isOpen={isOpen}
      onClose={onClose}
      bar={
        <HalvornButton textStyle={doneStyle} onPress={onClose}>
          {doneText}
        </HalvornButton>
      }
      barStyle={barStyle}
      wheelStyle={wheelStyle}
    >
      <PickerControl {...control} isWheel />
    </WheelSheet>
  ) : (
    <PickerControl {...control} isWheel={false} />
  );

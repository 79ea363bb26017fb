import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { HalvornButton } from 'ui-components/buttons/HalvornButton';
import { PickerControl } from '@/platform/controls/PickerControl';
import type { PickerControlProps, PickerValue } from '@/platform/controls/PickerItem';
import { isIOS } from '@/platform/device/os';
import { WheelSheet } from './WheelSheet';

interface PickerCoreProps<Value extends PickerValue> extends Omit<PickerControlProps<Value>, 'isWheel'> {
  /** iOS: true while the wheel is open. Elsewhere, the system opens its own list. */
  isOpen: boolean;
  /** iOS: called when the wheel closes, however the user closed it. The value stays chosen. */
  onClose: () => void;
  doneText: string;
  doneStyle: StyleProp<TextStyle>;
  barStyle?: StyleProp<ViewStyle>;
  wheelStyle?: StyleProp<ViewStyle>;
}

/**
 * The control in all of the app's pickers: on iOS a wheel that slides in, elsewhere the system's own list. This
 * control lies invisibly over its parent view, and a tap on it opens that list.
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

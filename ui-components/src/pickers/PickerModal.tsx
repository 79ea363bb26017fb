import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { translate } from '@/i18n/translate';
import type { PickerItem, PickerValue } from '@/platform/controls/PickerItem';
import type { FieldErrorProps } from '@/platform/controls/screenReader';
import { PickerCore } from './PickerCore';

interface PickerModalProps<Value extends PickerValue> {
  value: Value | undefined;
  isModalOpen: boolean;
  /** Called at each change, on iOS while the wheel is still open. */
  onValueChange: (value: Value, index: number) => void;
  iosOnModalClose: () => void;
  iosDoneText?: string;
  pickerStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<TextStyle>;
  children: readonly PickerItem<Value>[];
  isEnabled?: boolean;
  prompt?: string;
  accessibilityLabel?: string;
  testID?: string;
  fieldErrorProps?: FieldErrorProps;
}

/** A picker without its own row. The parent component stores the value, and whether the wheel is open. */
export const PickerModal = <Value extends PickerValue>({
  value,
  isModalOpen,
  iosOnModalClose,
  iosDoneText = translate('common.Done'),
  pickerStyle,
  children,
  ...control
}: PickerModalProps<Value>) => (
  <PickerCore
    {...control}
    items={children}
    selectedValue={value}
    isOpen={isModalOpen}
    onClose={iosOnModalClose}
    doneText={iosDoneText}
    doneStyle={doneStyle}
    wheelStyle={pickerStyle}
  />
);

const doneStyle = {
  ...uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
  color: uiKitColors.PRIMARY_HALVORN_ORANGE,
};

import type { StyleProp, TextStyle } from 'react-native';
import type { FieldErrorProps } from './screenReader';

export type PickerValue = string | number;

export interface PickerItem<Value extends PickerValue = PickerValue> {
  key: string | number;
  value: Value;
  label: string;
}

export interface PickerControlProps<Value extends PickerValue> {
  items: readonly PickerItem<Value>[];
  selectedValue: Value | undefined;
  onValueChange: (value: Value, index: number) => void;
  /** True for a visible wheel. Otherwise the control is invisible over a form row, and a tap on it opens a list. */
  isWheel: boolean;
  isEnabled?: boolean;
  /** The title of the list, on systems that show one. */
  prompt?: string;
  itemStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  testID?: string;
  fieldErrorProps?: FieldErrorProps;
}

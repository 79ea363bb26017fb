import type { PickerValue } from '../../../src/platform/PickerItem';

/** One entry of `HalvornOnePicker`. */
export interface PickerItemData {
  /** The text shown. */
  name: string;
  value: PickerValue;
}

import type { PickerValue } from '@/platform/controls/PickerItem';

/** One entry of `HalvornOnePicker`. */
export interface PickerItemData {
  /** The text shown. */
  name: string;
  value: PickerValue;
}

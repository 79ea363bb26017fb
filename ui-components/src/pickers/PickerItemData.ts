import type { PickerValue } from '@/platform/controls/PickerItem';

/** One item of a `HalvornOnePicker`. */
export interface PickerItemData {
  /** The text shown. */
  name: string;
  value: PickerValue;
}

import { strumberLowerCaseCompare } from '@/core/text';
import type { PickerItem, PickerValue } from '@/platform/controls/PickerItem';

/** The value of a picker's first item, which names the list and chooses nothing. */
export const HEADING_KEY = 'setupPickerHeadingKey';

/** A heading and then one item for each entry. The fields say where an entry has its key, value and label. */
export const getPickerItems = <Entry extends object>(
  heading: string,
  list: readonly Entry[],
  keyField: keyof Entry,
  valueField: keyof Entry,
  labelField: keyof Entry,
): PickerItem[] => [
  { key: heading, value: HEADING_KEY, label: heading },
  ...list.map((entry) => ({
    key: String(entry[keyField]),
    value: entry[valueField] as PickerValue,
    label: String(entry[labelField]),
  })),
];

type Items = readonly PickerItem[] | undefined;

export const getPickerItemByValue = (items: Items, value: PickerValue | undefined) =>
  items?.find((item) => strumberLowerCaseCompare(item.value, value));

export const getPickerKeyByValue = (items: Items, value: PickerValue | undefined) =>
  getPickerItemByValue(items, value)?.key;

export const getPickerValueByKey = (items: Items, key: PickerItem['key'] | undefined) =>
  items?.find((item) => strumberLowerCaseCompare(item.key, key))?.value;

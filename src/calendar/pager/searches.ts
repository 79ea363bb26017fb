/** Entries in ascending order of one of their members. */
type Sorted<Key extends string> = readonly Readonly<Record<Key, number>>[];

/**
 * Where a value stands. Without an exact match: the entry before it, or past the end the place that it would
 * take.
 */
export const findClosestIndex = <Key extends string>(
  value: number,
  list: Sorted<Key>,
  key: Key,
): ['exact' | 'closest', number] => {
  const next = list.findIndex((entry) => entry[key] >= value);
  if (next < 0) {
    return ['closest', list.length];
  }
  return list[next]?.[key] === value ? ['exact', next] : ['closest', next - 1];
};

/** The index of an entry with this value, or -1. */
export const binarySearch = <Key extends string>(value: number, list: Sorted<Key>, key: Key) => {
  let [first, last] = [0, list.length - 1];
  while (first <= last) {
    const middle = Math.floor((first + last) / 2);
    const found = list[middle]?.[key] ?? Number.NaN;
    if (found === value) {
      return middle;
    }
    [first, last] = found < value ? [middle + 1, last] : [first, middle - 1];
  }
  return -1;
};

/** The index of the first date on the same day, by the device's own calendar, or -1. */
export const indexOfDateInArrayIgnoreTime = (dates: readonly Date[], date: Date) =>
  dates.findIndex((candidate) => candidate.toDateString() === date.toDateString());

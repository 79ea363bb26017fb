import type { CSSProperties } from 'react';
import type { PickerControlProps, PickerValue } from './PickerItem';

const invisible: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  border: 'none',
  appearance: 'none',
  background: 'transparent',
  color: 'transparent',
  cursor: 'pointer',
};

const wheel: CSSProperties = {
  flex: 1,
  border: 'none',
  background: '#ffffff',
  font: '20px/32px MarkPro, sans-serif',
  textAlign: 'center',
};

/** With a size of 1, the browser would draw a closed list instead of a wheel. */
const MIN_WHEEL_SIZE = 2;

/** A phone's browser does not mark the chosen item by itself. */
const itemStyle = (isChosen: boolean): CSSProperties => ({
  padding: '8px 0',
  color: '#101010',
  background: isChosen ? '#e6e6e6' : '#ffffff',
});

/** A `<select>` reports only strings, so the value of each option is its position in the list. */
export const PickerControl = <Value extends PickerValue>({
  items,
  selectedValue,
  onValueChange,
  isWheel,
  isEnabled = true,
  prompt,
  accessibilityLabel,
  testID,
  fieldErrorProps,
}: PickerControlProps<Value>) => {
  const selected = items.findIndex(({ value }) => value === selectedValue);

  const choose = (index: number) => {
    const item = items[index];
    if (item) onValueChange(item.value, index);
  };

  return (
    <select
      value={selected}
      onChange={({ target }) => choose(Number(target.value))}
      disabled={!isEnabled}
      size={isWheel ? Math.max(items.length, MIN_WHEEL_SIZE) : undefined}
      style={isWheel ? wheel : invisible}
      title={prompt}
      aria-label={accessibilityLabel}
      data-testid={testID}
      {...fieldErrorProps}
    >
      {/* Without this option the browser would show the first item as chosen, and a tap on it would do nothing. */}
      {selected < 0 && <option value={-1} hidden />}
      {items.map(({ key, label }, index) => (
        <option key={key} value={index} style={itemStyle(index === selected)}>
          {label}
        </option>
      ))}
    </select>
  );
};

import dayjs from 'dayjs';
import { type CSSProperties, type SyntheticEvent, useRef, useState } from 'react';
import type { DateTimeControlProps, DateTimeMode } from './DateTimeMode';

const inputs: Record<DateTimeMode, { type: string; format: string }> = {
  date: { type: 'date', format: 'YYYY-MM-DD' },
  datetime: { type: 'datetime-local', format: 'YYYY-MM-DDTHH:mm' },
  time: { type: 'time', format: 'HH:mm' },
};

const row: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  boxSizing: 'border-box',
  cursor: 'pointer',
};

const invisible: CSSProperties = { ...row, opacity: 0 };

/** The focused input covers the row's text, so that users see what they type. */
const focused: CSSProperties = {
  ...row,
  padding: '0 8px',
  border: '1px solid #ffffff',
  borderRadius: 3,
  outline: 'none',
  background: '#292f33',
  color: '#ffffff',
  colorScheme: 'dark',
  font: '16px MarkPro, sans-serif',
};

const wheel: CSSProperties = { margin: 'auto', border: 'none', font: '24px MarkPro, sans-serif' };

/** A smaller year is only half typed: while the user types 2001, the input contains 0002, 0020 and 0200. */
const FIRST_YEAR = '1000';

/** Without this, the browser opens its date picker only after a tap on the small icon at the input's end. */
const openPicker = ({ currentTarget }: SyntheticEvent<HTMLInputElement>) => currentTarget.showPicker();

/**
 * The browser's own input. It lies invisibly over a form row until it gets the focus. As a `wheel`, it is always
 * visible and shows the date at which the picker opens.
 */
export const DateTimeControl = ({
  mode,
  date,
  opensAt,
  minDate,
  maxDate,
  onPick,
  onDismiss,
  isWheel,
  accessibilityLabel,
  testID,
  fieldErrorProps,
}: DateTimeControlProps) => {
  const { type, format } = inputs[mode];
  /** Whether the user has picked a date since the input got the focus. */
  const hasPicked = useRef(false);
  const [hasFocus, setHasFocus] = useState(false);
  /** The text in the input while the user types. It may not be a valid date yet. */
  const [typed, setTyped] = useState<string>();
  const textOf = (value: Date | undefined) => (value ? dayjs(value).format(format) : undefined);

  const pick = ({ value, validity }: HTMLInputElement) => {
    setTyped(value);
    const isHalfTyped = mode !== 'time' && value < FIRST_YEAR;
    if (value === '' || !validity.valid || isHalfTyped) return;
    hasPicked.current = true;
    const picked = mode === 'time' ? `${dayjs(opensAt).format('YYYY-MM-DD')}T${value}` : value;
    onPick(dayjs(picked).toDate());
  };

  return (
    <input
      type={type}
      value={typed ?? textOf(isWheel ? opensAt : date) ?? ''}
      min={mode === 'time' ? undefined : textOf(minDate)}
      max={mode === 'time' ? undefined : textOf(maxDate)}
      onClick={openPicker}
      onFocus={() => {
        hasPicked.current = false;
        setHasFocus(true);
      }}
      onBlur={() => {
        setHasFocus(false);
        setTyped(undefined);
        if (!hasPicked.current) onDismiss?.();
      }}
      onChange={({ target }) => pick(target)}
      style={isWheel ? wheel : hasFocus ? focused : invisible}
      aria-label={accessibilityLabel}
      data-testid={testID}
      {...fieldErrorProps}
    />
  );
};

import dayjs from 'dayjs';
import { type CSSProperties, type SyntheticEvent, useRef } from 'react';
import type { DateTimeControlProps, DateTimeMode } from './DateTimeMode';

const inputs: Record<DateTimeMode, { type: string; format: string }> = {
  date: { type: 'date', format: 'YYYY-MM-DD' },
  datetime: { type: 'datetime-local', format: 'YYYY-MM-DDTHH:mm' },
  time: { type: 'time', format: 'HH:mm' },
};

const unseen: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  boxSizing: 'border-box',
  opacity: 0,
  cursor: 'pointer',
};

const wheel: CSSProperties = { margin: 'auto', border: 'none', font: '24px MarkPro, sans-serif' };

/** A browser opens its list only by a tap on the small picture at the field's end. */
const openList = ({ currentTarget }: SyntheticEvent<HTMLInputElement>) => currentTarget.showPicker();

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
}: DateTimeControlProps) => {
  const { type, format } = inputs[mode];
  const hasPicked = useRef(false);
  const textOf = (moment: Date | undefined) => (moment ? dayjs(moment).format(format) : undefined);

  const pick = ({ value, validity }: HTMLInputElement) => {
    if (value === '' || !validity.valid) return;
    hasPicked.current = true;
    onPick(dayjs(mode === 'time' ? `${dayjs(opensAt).format('YYYY-MM-DD')}T${value}` : value).toDate());
  };

  return (
    <input
      type={type}
      value={textOf(isWheel ? opensAt : date) ?? ''}
      min={mode === 'time' ? undefined : textOf(minDate)}
      max={mode === 'time' ? undefined : textOf(maxDate)}
      onClick={openList}
      onFocus={() => {
        hasPicked.current = false;
      }}
      onBlur={() => {
        if (!hasPicked.current) onDismiss?.();
      }}
      onChange={({ target }) => pick(target)}
      style={isWheel ? wheel : unseen}
      aria-label={accessibilityLabel}
      data-testid={accessibilityLabel}
    />
  );
};

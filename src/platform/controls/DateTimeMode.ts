import type { InvalidProps } from './fieldError';

export type DateTimeMode = 'date' | 'datetime' | 'time';

/** All dates are moments of this phone's own day and clock. */
export interface DateTimeControlProps {
  mode: DateTimeMode;
  /** The chosen date, if there is one. */
  date: Date | undefined;
  /** Where the control stands when it opens. */
  opensAt: Date;
  minDate?: Date;
  maxDate?: Date;
  onPick: (date: Date) => void;
  /** The control was left without a choice; a wheel never reports it. */
  onDismiss?: () => void;
  /** The texts of the system's own buttons. */
  confirmText: string;
  cancelText: string;
  isWheel: boolean;
  /** What the row under the control shows. */
  shownDate?: string;
  accessibilityLabel?: string;
  testID?: string;
  invalidProps?: InvalidProps;
}

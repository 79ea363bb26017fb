import type { InvalidProps } from './fieldError';

export type DateTimeMode = 'date' | 'datetime' | 'time';

/** All dates are moments of this phone's own day and clock. */
export interface DateTimeControlProps {
  mode: DateTimeMode;
  /** The chosen date, if there is one. */
  date: Date | undefined;
  /** The date that the control shows when it opens. */
  opensAt: Date;
  minDate?: Date;
  maxDate?: Date;
  onPick: (date: Date) => void;
  /** Called when the user closes the control without a choice. An iPhone's wheel never calls it. */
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

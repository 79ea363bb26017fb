import type { FieldErrorProps } from './screenReader';

export type DateTimeMode = 'date' | 'datetime' | 'time';

/** All dates are in the phone's own time zone. */
export interface DateTimeControlProps {
  mode: DateTimeMode;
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
  /** True for a visible wheel. Otherwise the control is invisible over a form row, and a tap opens a picker. */
  isWheel: boolean;
  /** The text of the form row under the control. */
  shownDate?: string;
  accessibilityLabel?: string;
  testID?: string;
  fieldErrorProps?: FieldErrorProps;
}

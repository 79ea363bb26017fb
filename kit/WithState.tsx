import { type ReactNode, useState } from 'react';
import { report } from './reports';

interface WithStateProps<Value> {
  /** The control's name in the reports. */
  name: string;
  initialValue: Value;
  children: (value: Value, change: (value: Value) => void) => ReactNode;
}

/** Stores a control's value, as a screen would, and reports each change. */
export const WithState = <Value,>({ name, initialValue, children }: WithStateProps<Value>) => {
  const [value, setValue] = useState(initialValue);
  return children(value, (next) => {
    report(name, next);
    setValue(next);
  });
};

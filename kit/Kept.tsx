import { type ReactNode, useState } from 'react';
import { report } from './reports';

interface KeptProps<Value> {
  /** The control's name in the reports. */
  name: string;
  start: Value;
  children: (value: Value, change: (value: Value) => void) => ReactNode;
}

/** Stores a control's value, as a screen would, and reports each change. */
export const Kept = <Value,>({ name, start, children }: KeptProps<Value>) => {
  const [value, setValue] = useState(start);
  return children(value, (next) => {
    report(name, next);
    setValue(next);
  });
};

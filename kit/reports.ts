let reports: readonly string[] = [];
const listeners = new Set<() => void>();

/** Shows at the page's foot what a control has reported. A text stands in quotes, a number does not. */
export const report = (control: string, ...values: readonly unknown[]) => {
  const reported = values.map((value) => JSON.stringify(value) ?? 'nothing').join(', ');
  reports = [...reports, `${control}: ${reported}`];
  for (const listener of listeners) listener();
};

/** A callback for a control that reports a press and no value. */
export const reportPress = (control: string) => () => report(control, 'pressed');

export const allReports = {
  get: () => reports,
  listen: (listener: () => void) => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};

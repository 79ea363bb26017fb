let reports: readonly string[] = [];
const listeners = new Set<() => void>();

/** Adds a control's report to the bottom of the page. Texts are in quotes, numbers are not. */
export const report = (control: string, ...values: readonly unknown[]) => {
  const reported = values.map((value) => JSON.stringify(value) ?? 'nothing').join(', ');
  reports = [...reports, `${control}: ${reported}`];
  for (const listener of listeners) listener();
};

/** Returns a callback for a control that reports a press without a value. */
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

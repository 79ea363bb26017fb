import type { ErrorReporter, ErrorReportSettings } from './errorReports';

const doNothing = () => {};

/** The browser is for trying the app: its faults show on its console. */
export const createErrorReporter = (_settings: ErrorReportSettings): ErrorReporter => ({
  setPerson: doNothing,
  clearPerson: doNothing,
});

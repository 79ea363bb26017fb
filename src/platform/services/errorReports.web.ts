import type { ErrorReporter, ErrorReportSettings } from './errorReports';

const doNothing = () => {};

/** Sends nothing, since the browser shows errors in its console. */
export const createErrorReporter = (_settings: ErrorReportSettings): ErrorReporter => ({
  setPerson: doNothing,
  clearPerson: doNothing,
});

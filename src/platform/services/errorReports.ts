import axios from 'axios';
import { File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';

export interface ErrorReporter {
  /** Adds the user's id to all later reports. */
  setPerson: (id: string) => void;
  clearPerson: () => void;
}

export interface ErrorReportSettings {
  isEnabled: boolean;
  endpoint: string | undefined;
  accessToken: string | undefined;
  codeVersion: string;
}

type ErrorHandler = (error: unknown, isFatal?: boolean) => void;

interface GlobalErrors {
  getGlobalHandler: () => ErrorHandler;
  setGlobalHandler: (handler: ErrorHandler) => void;
}

const doNothing = () => {};
const silentReporter: ErrorReporter = { setPerson: doNothing, clearPerson: doNothing };

const STACK_LINE = /^\s*at (?:(.+?) \()?(?:address at )?(.+?):(\d+):(\d+)\)?$/;

/** The service lists the outermost call first. */
const framesOf = (stack = '') =>
  stack
    .split('\n')
    .map((line) => STACK_LINE.exec(line))
    .filter((parts) => parts !== null)
    .map(([, method, filename, line, column]) => ({
      method,
      filename,
      lineno: Number(line),
      colno: Number(column),
    }))
    .reverse();

const traceOf = (error: unknown) =>
  error instanceof Error
    ? { frames: framesOf(error.stack), exception: { class: error.name, message: error.message } }
    : { frames: [], exception: { class: 'Error', message: String(error) } };

/** Reports uncaught errors, then passes them on to React Native's own handler. */
const reportUncaught = (report: ErrorHandler) => {
  const errors: GlobalErrors | undefined = Reflect.get(globalThis, 'ErrorUtils');
  const handle = errors?.getGlobalHandler();
  errors?.setGlobalHandler((error, isFatal) => {
    report(error, isFatal);
    handle?.(error, isFatal);
  });
};

/** A fatal error ends the app before its report is sent, so this file keeps the report for the next start. */
const keptReportFile = () => new File(Paths.document, 'fatal-error.json');

const keepForNextStart = (report: string) => {
  try {
    const file = keptReportFile();
    file.create({ overwrite: true });
    file.write(report);
  } catch {
    // On a full phone the report is lost, but React Native's own handler must still get the error.
  }
};

type Send = (report: string) => Promise<boolean>;

const sendKeptReport = async (send: Send) => {
  const file = keptReportFile();
  if (!file.exists) return;
  const report = await file.text();
  const hasArrived = await send(report);
  // Another fatal error may have replaced the report meanwhile.
  if (hasArrived && file.textSync() === report) file.delete();
};

/** Sends nothing if reports are switched off, or if the address or the token is missing. */
export const createErrorReporter = ({
  isEnabled,
  endpoint,
  accessToken,
  codeVersion,
}: ErrorReportSettings): ErrorReporter => {
  if (!isEnabled || !endpoint || !accessToken) {
    return silentReporter;
  }
  const send: Send = (report) =>
    axios
      .post(endpoint, report, {
        headers: { 'Content-Type': 'application/json', 'X-Rollbar-Access-Token': accessToken },
      })
      .then(
        () => true,
        () => false,
      );
  let person: { id: string } | undefined;

  reportUncaught((error, isFatal) => {
    const data = {
      environment: 'production',
      level: isFatal ? 'critical' : 'error',
      platform: Platform.OS,
      language: 'javascript',
      code_version: codeVersion,
      // Lets the service find the source lines that belong to the bundle's lines.
      client: { javascript: { source_map_enabled: true, code_version: codeVersion } },
      timestamp: Math.round(Date.now() / 1000),
      person,
      body: { trace: traceOf(error) },
    };
    const report = JSON.stringify({ data });
    if (isFatal) keepForNextStart(report);
    else send(report);
  });
  sendKeptReport(send).catch(doNothing);

  return {
    setPerson: (id) => {
      person = { id };
    },
    clearPerson: () => {
      person = undefined;
    },
  };
};

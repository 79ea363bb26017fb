import { isRecord } from '@/core/isRecord';
import { ErrorCodes } from './ErrorCodes';

/** The message of an error. A pod's module may also throw a text or any other value. */
export const messageOf = (error: unknown): string => {
  if (typeof error === 'string') {
    return error;
  }
  const message = isRecord(error) ? error.message : undefined;
  return typeof message === 'string' ? message : 'Unknown Error';
};

/**
 * On Android the error of a timed-out search may be an exception's name. Only its end is compared, since the
 * package in front of it may change.
 */
export const isScanTimeout = (error: unknown) => messageOf(error).endsWith('ScanTimeoutException');

/** The error code from a pod's module, which may be a number or a text. */
export const codeOf = (error: unknown): number | undefined => {
  const code = isRecord(error) ? error.code : undefined;
  const number = Number.parseInt(String(code), 10);
  return Number.isNaN(number) ? undefined : number;
};

/** Whether a search ended without finding the pod. The module reports that by a code or by an exception's name. */
export const isPodNotFound = (error: unknown) =>
  codeOf(error) === ErrorCodes.ScanningTimedOut || isScanTimeout(error);

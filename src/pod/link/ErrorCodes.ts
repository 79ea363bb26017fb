/** The error codes of the pods' native module. */
export const ErrorCodes = {
  /** The requested session is empty. */
  EmptySession: 604,
  ScanningTimedOut: 801,
  ConnectingTimedOut: 802,
} as const;

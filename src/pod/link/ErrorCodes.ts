/** The error codes of the pods' native module. */
export const ErrorCodes = {
  /** The session asked for holds nothing. */
  EmptySession: 604,
  ScanningTimedOut: 801,
  ConnectingTimedOut: 802,
} as const;

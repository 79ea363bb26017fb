/** The numbers with which a pod's module tells why a command failed. */
export const ErrorCodes = {
  /** The session asked for holds nothing. */
  EmptySession: 604,
  ScanningTimedOut: 801,
  ConnectingTimedOut: 802,
} as const;

/** A transfer is aborted if it makes no progress for this time. */
export const MAX_STALL_MS = 60_000;

/** The wait for the answer may take longer, since the server reads the whole file first. */
const MAX_WAIT_FOR_ANSWER_MS = 300_000;

/** The timeout of a request that contains a picture. */
export const PICTURE_TIMEOUT_MS = 60_000;

/** Returns a progress listener that extends an upload's deadline. `extendDeadline` comes from `withDeadline`. */
export const extendDeadlineOnProgress = (extendDeadline: (ms: number) => void) => {
  let furthest = 0;
  return (bytesSent: number, totalBytes: number) => {
    if (bytesSent > furthest) {
      furthest = bytesSent;
      extendDeadline(bytesSent < totalBytes ? MAX_STALL_MS : MAX_WAIT_FOR_ANSWER_MS);
    }
  };
};

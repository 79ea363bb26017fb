/** A transfer in which no byte moves for so long is dead. */
export const MAX_STALL_MS = 60_000;

/** Longer, since the server reads the whole file before it answers. */
const MAX_WAIT_FOR_ANSWER_MS = 300_000;

/** For a request that brings a picture along. */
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

/** A transfer in which no byte moves for so long is dead. */
export const MAX_STALL_MS = 60_000;

/** The server reads the whole file before it answers. */
const MAX_WAIT_FOR_ANSWER_MS = 300_000;

/** For a request that brings a picture along. */
export const PICTURE_TIMEOUT_MS = 60_000;

/** Hands an upload more time whenever it gets on; `allow` is that of `withDeadline`. */
export const followUpload = (allow: (ms: number) => void) => {
  let furthest = 0;
  return (bytesSent: number, totalBytes: number) => {
    if (bytesSent > furthest) {
      furthest = bytesSent;
      allow(bytesSent < totalBytes ? MAX_STALL_MS : MAX_WAIT_FOR_ANSWER_MS);
    }
  };
};

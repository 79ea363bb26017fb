/** Thrown when the other side has shown no sign of life for too long. */
export class TimeoutError extends Error {}

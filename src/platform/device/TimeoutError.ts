/** Thrown when a server or a pod has sent nothing for too long. */
export class TimeoutError extends Error {}

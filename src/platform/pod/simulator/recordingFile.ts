const MARK = 'RUNVIK RECORDING';
const HEADER_BYTES = 64;

/** The file of a simulated pod's session. Its header tells when it began and how long the whole must be. */
export const recordingFile = (sessionNumber: number, startedAt: number, dataBytes: number) => {
  const size = HEADER_BYTES + dataBytes;
  const file = new Uint8Array(size).fill(sessionNumber);
  const header = `${MARK} ${startedAt} ${size}`.padEnd(HEADER_BYTES);
  file.set(Array.from(header, (character) => character.charCodeAt(0)));
  return file;
};

/** Null when a file is no recording of a simulated pod, or not the whole of one. */
export const readRecording = (file: Uint8Array) => {
  const header = String.fromCharCode(...file.subarray(0, HEADER_BYTES));
  const [startedAt, size] = header.slice(MARK.length).trim().split(' ').map(Number);
  return header.startsWith(MARK) && size === file.length && startedAt ? { startedAt } : null;
};

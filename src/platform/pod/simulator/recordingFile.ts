const MARK = 'RUNVIK RECORDING';
const HEADER_BYTES = 64;

/** Creates the file of a simulated pod's session. Its header contains the session's start and the file's size. */
export const recordingFile = (sessionNumber: number, startedAt: number, dataBytes: number) => {
  const size = HEADER_BYTES + dataBytes;
  const file = new Uint8Array(size).fill(sessionNumber);
  const header = `${MARK} ${startedAt} ${size}`.padEnd(HEADER_BYTES);
  file.set(Array.from(header, (character) => character.charCodeAt(0)));
  return file;
};

/** Returns null if the file is not a complete recording of a simulated pod. */
export const readRecording = (file: Uint8Array) => {
  const header = String.fromCharCode(...file.subarray(0, HEADER_BYTES));
  const [startedAt, size] = header.slice(MARK.length).trim().split(' ').map(Number);
  return header.startsWith(MARK) && size === file.length && startedAt ? { startedAt } : null;
};

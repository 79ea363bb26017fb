import { RequestFailure } from '@/core/api/answers/RequestFailure';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { rawFile } from '@/platform/files/rawFile';
import type { OrbaniApi, OrbaniChunkListener } from '@/platform/pod/orbaniApi';
import { messageOf } from '@/pod/link/messageOf';
import { withSilenceTimeout } from '@/pod/link/withSilenceTimeout';
import type { K5DeviceSession } from '@/pod/RecordedSession';
import { FILES_FOLDER } from './filesFolder';
import { bytesOf, createFileFooter, createFileHeader, type DeviceInformation } from './rawSessionFile';

interface K5Download {
  deviceInfo: DeviceInformation & { deviceId: string };
  session: K5DeviceSession;
  /** Called with the percentage that has been written, which is at most `ALL_CHUNKS_PERCENT`. */
  progressCallback: (percent: number) => void;
}

/** The last percent of the progress is left for the upload. */
const ALL_CHUNKS_PERCENT = 99;

/** Writes a session's chunks in their order. Resolves to the number of bytes, or to null when some are missing. */
const receiveChunks = (
  orbaniApi: OrbaniApi,
  signal: AbortSignal,
  filePath: string,
  { deviceInfo, session, progressCallback }: K5Download,
) => {
  /** Resolves when all chunks so far are in the file. */
  let writing = Promise.resolve();
  let dataLength = 0;
  let chunkCount = 0;
  let isComplete = false;
  let isOver = false;

  const write = async (bytes: Uint8Array<ArrayBuffer>, percent: number) => {
    // Late chunks of a failed transfer must not end up in the next one's file.
    if (!isOver) {
      await rawFile.append(filePath, bytes);
      progressCallback(percent);
    }
  };

  const receive = (resetTimeout: () => void) =>
    new Promise<void>((resolve, reject) => {
      if (signal.aborted) {
        throw new RequestFailure('cancelled');
      }
      const handleChunk: OrbaniChunkListener = (chunk, index, count) => {
        if (isOver || signal.aborted || chunk.error) {
          return reject(chunk.error ?? new RequestFailure('cancelled'));
        }
        resetTimeout();
        const bytes = Uint8Array.from(chunk);
        dataLength += bytes.length;
        chunkCount += 1;
        const isLast = index + 1 === count;
        isComplete = isLast && chunkCount === count;
        const percent = Math.ceil(((index + 1) * ALL_CHUNKS_PERCENT) / count);
        writing = writing.then(() => write(bytes, percent));
        writing.catch(reject);
      };
      orbaniApi
        .downloadSession(deviceInfo.deviceId, session.index, handleChunk)
        .then(() => writing)
        .then(resolve, reject);
    });

  return withSilenceTimeout(receive)
    .then(() => (isComplete ? dataLength : null))
    .finally(() => {
      isOver = true;
    });
};

const minutesSince = (start: number) => Math.floor((100 * (Date.now() - start)) / MILLIS_IN_MINUTE) / 100;

/** Fetches a session from the pod into a file that the server can read. */
export const downloadK5Session =
  (download: K5Download): AppThunk<Promise<{ filePath: string } | { error: string; cause?: unknown }>> =>
  async (_dispatch, _getState, { orbaniApi, api }) => {
    const { deviceInfo, session } = download;
    const { createTime, duration } = session;
    const filePath = `${FILES_FOLDER}/${createTime}_${duration}.raw`;
    const start = Date.now();
    try {
      await rawFile.create(filePath, bytesOf(createFileHeader(deviceInfo, createTime)));
      const dataLength = await receiveChunks(orbaniApi, api.signal, filePath, download);
      // A pod may report its first chunk as the whole session. A complete one has hundreds of bytes for each second.
      if (dataLength === null || dataLength < duration) {
        await rawFile.remove(filePath);
        return { error: 'Download Error' };
      }
      await rawFile.append(filePath, bytesOf(createFileFooter(deviceInfo, dataLength, createTime)));
      return { filePath };
    } catch (error) {
      rawFile.remove(filePath).catch(logError);
      return {
        error: `Download Error: ${messageOf(error)} TimeSpent: ${minutesSince(start)}`,
        cause: error,
      };
    }
  };

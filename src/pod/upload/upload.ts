import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { trackSave } from '@/core/api/answers/answerAge';
import { answerFailure } from '@/core/api/answers/answerFailure';
import { failureOf, RequestFailure } from '@/core/api/answers/RequestFailure';
import { commonHeaders } from '@/core/api/commonHeaders';
import { SESSION_UPLOAD } from '@/core/api/endpoints';
import { parseData } from '@/core/data/parseData';
import { numeric } from '@/core/data/schemas';
import { absoluteUrl } from '@/core/serverAddress/baseUrl';
import { TimeoutError } from '@/platform/device/TimeoutError';
import { fileTransfer } from '@/platform/files/fileTransfer';

export interface SessionUploadRequest {
  /** The pod's uuid. */
  uuid: string;
  sessionNumber: number;
  firmwareVersion: string;
  snapshot: string;
  filePath: string;
}

const UploadAnswer = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({ sessionId: v.pipe(numeric, v.minValue(1)) }),
);

/** Turns an error into a `RequestFailure`, except for a timeout, by which the sync recognises that it should end. */
const rethrowFailure = (error: unknown) => {
  throw error instanceof TimeoutError ? error : failureOf(error);
};

/**
 * Resolves to the new session's id on the server, or to null if the answer contains none. Rejects when it is
 * uncertain whether the session has arrived: no answer, an error status, or a hotspot's page instead of the answer.
 */
export const uploadSession = async (
  api: Api,
  { uuid, sessionNumber, firmwareVersion, snapshot, filePath }: SessionUploadRequest,
) => {
  const { 'Content-Type': _json, ...headers } = commonHeaders(SESSION_UPLOAD, api.token);
  const upload = fileTransfer.upload({
    url: absoluteUrl(SESSION_UPLOAD),
    path: filePath,
    name: 'temp.dat',
    headers: {
      ...headers,
      deviceuuid: uuid,
      sessionnumber: String(sessionNumber),
      firmwareversion: firmwareVersion,
      snapshot,
    },
    signal: api.signal,
  });
  const { status, body } = await upload.catch(rethrowFailure).finally(() => trackSave(SESSION_UPLOAD));
  if (api.signal.aborted) {
    throw new RequestFailure('cancelled');
  }
  const fault = answerFailure({ status, data: body });
  if (fault) {
    throw fault;
  }
  return parseData(UploadAnswer, body)?.sessionId ?? null;
};

/** Tells the server not to wait for a session that is empty. If this fails, the next sync repeats it. */
export const sendEmptySessionNotice = (api: Api, uuid: string, sessionNumber: number) =>
  api.put(SESSION_UPLOAD, undefined, {
    headers: { deviceUid: uuid, sessionNumber: String(sessionNumber) },
    retryPolicy: 'fail',
  });

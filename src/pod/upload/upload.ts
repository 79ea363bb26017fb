import type { Api } from '@/core/api/Api';
import { commonHeaders } from '@/core/api/commonHeaders';
import { SESSION_UPLOAD } from '@/core/api/endpoints';
import { RequestFailure } from '@/core/api/RequestFailure';
import { isRecord } from '@/core/isRecord';
import { absoluteUrl } from '@/core/serverAddress/baseUrl';
import { fileTransfer } from '@/platform/files/fileTransfer';
import { looksLikeWebPage } from '@/platform/links/looksLikeWebPage';

/** One session's file on its way to the server. */
export interface SessionUploadRequest {
  /** The pod's. */
  uuid: string;
  sessionNumber: number;
  firmwareVersion: string;
  snapshot: string;
  filePath: string;
}

/**
 * Answers what the server said, which may be nothing. Fails when nothing arrived there for certain: no
 * answer, an error status, or a hotspot's page in the server's place.
 */
export const uploadSession = async (
  api: Api,
  { uuid, sessionNumber, firmwareVersion, snapshot, filePath }: SessionUploadRequest,
) => {
  const { 'Content-Type': _json, ...headers } = commonHeaders(SESSION_UPLOAD, api.token);
  const { status, body } = await fileTransfer.upload({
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
  if (api.signal.aborted) {
    throw new RequestFailure('ended');
  }
  if (status >= 400) {
    throw new RequestFailure(status < 500 ? 'refused' : 'unreachable', { status, data: body });
  }
  if (looksLikeWebPage(body)) {
    throw new RequestFailure('unreachable');
  }
  return body;
};

/** The new session's id on the server, or null when the answer names none. Fails when it is no JSON. */
export const sessionIdFrom = (body: string): number | null => {
  const answer: unknown = JSON.parse(body);
  const id = isRecord(answer) ? Number(answer.sessionId) : 0;
  return id > 0 ? id : null;
};

/** Tells the server that a session holds nothing, so that nobody waits for it. */
export const sendEmptySessionNotice = (api: Api, uuid: string, sessionNumber: number) =>
  api.put(SESSION_UPLOAD, undefined, {
    headers: { deviceUid: uuid, sessionNumber: String(sessionNumber) },
  });

import type { UploadAnswer } from './fileTransfer';

export interface FormPost {
  url: string;
  form: FormData;
  headers: Readonly<Record<string, string>>;
  signal: AbortSignal;
  onProgress: (bytesSent: number, totalBytes: number) => void;
}

/**
 * The timeout for a whole upload. It must never be reached, since `signal` ends an upload that has stalled.
 * Without a timeout, an iPhone would give up after a minute of silence.
 */
const LONGER_THAN_ANY_UPLOAD_MS = 24 * 60 * 60 * 1000;

/** Uses `XMLHttpRequest`, since `fetch` neither reports the progress of an upload nor lets us set its timeout. */
export const postForm = ({ url, form, headers, signal, onProgress }: FormPost) =>
  new Promise<UploadAnswer>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('POST', url);
    request.timeout = LONGER_THAN_ANY_UPLOAD_MS;
    for (const [name, value] of Object.entries(headers)) {
      request.setRequestHeader(name, value);
    }
    request.upload.onprogress = ({ loaded, total }) => onProgress(loaded, total);
    request.onload = () => resolve({ status: request.status, body: request.responseText });
    request.onerror = () => reject(new Error('The server did not answer the upload'));
    request.onabort = () => reject(new Error('The upload was cancelled'));
    signal.addEventListener('abort', () => request.abort());
    request.send(form);
    if (signal.aborted) {
      request.abort();
    }
  });

import type { UploadAnswer } from '@/platform/files/fileTransfer';
import type { FormPost } from './postForm';

/** The one way in which a browser tells how much of an upload has gone out. */
export const postForm = ({ url, form, headers, signal, onProgress }: FormPost) =>
  new Promise<UploadAnswer>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('POST', url);
    for (const [name, value] of Object.entries(headers)) {
      request.setRequestHeader(name, value);
    }
    request.upload.onprogress = ({ loaded, total }) => onProgress(loaded, total);
    request.onload = () => resolve({ status: request.status, body: request.responseText });
    request.onerror = () => reject(new Error('The upload met no server'));
    request.onabort = () => reject(new Error('The upload was given up'));
    signal.addEventListener('abort', () => request.abort());
    request.send(form);
    if (signal.aborted) {
      request.abort();
    }
  });

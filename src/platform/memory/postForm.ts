import type { UploadAnswer } from '@/platform/files/fileTransfer';
import type { FormPost } from '@/platform/files/postForm';

/** For tests, where nothing but `fetch` reaches a server. It does not tell how much has gone out. */
export const postForm = async ({
  url,
  form,
  headers,
  signal,
  onProgress,
}: FormPost): Promise<UploadAnswer> => {
  onProgress(1, 1);
  const response = await fetch(url, { method: 'POST', body: form, headers, signal });
  return { status: response.status, body: await response.text() };
};

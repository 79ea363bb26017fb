import type { UploadAnswer } from '@/platform/files/fileTransfer';
import type { FormPost } from '@/platform/files/postForm';

/** For tests, where only `fetch` reaches a server. As it reports no progress, all bytes count as sent at once. */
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

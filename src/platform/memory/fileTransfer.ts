import { withDeadline } from '@/platform/device/withDeadline';
import type { FileTransfer } from '@/platform/files/fileTransfer';
import { postForm } from '@/platform/files/postForm';
import { extendDeadlineOnProgress, MAX_STALL_MS } from '@/platform/files/uploadLimits';
import { looksLikeWebPage } from '@/platform/links/looksLikeWebPage';
import { piecesOfFile, rawFile } from './rawFile';

/** Enough to recognise a web page. */
const BEGINNING_BYTES = 64;

let downloads = 0;

/** Transfers the files that browsers and tests hold in memory. */
export const fileTransfer: FileTransfer = {
  upload: async ({ url, path, name, headers, signal }) => {
    const pieces = piecesOfFile(path);
    if (!pieces) {
      throw new Error(`No such file: ${path}`);
    }
    const form = new FormData();
    form.append(name, new Blob(pieces), name);
    return withDeadline(MAX_STALL_MS, signal, (deadlineSignal, extendDeadline) =>
      postForm({
        url,
        form,
        headers,
        signal: deadlineSignal,
        onProgress: extendDeadlineOnProgress(extendDeadline),
      }),
    );
  },

  download: async ({ url, extension, headers, signal }) => {
    const bytes = await withDeadline(MAX_STALL_MS, signal, async (deadlineSignal, extendDeadline) => {
      const response = await fetch(url, { headers, signal: deadlineSignal });
      extendDeadline(MAX_STALL_MS);
      if (!response.ok) {
        throw new Error(`The server answered with status ${response.status}`);
      }
      return new Uint8Array(await response.arrayBuffer());
    });
    if (looksLikeWebPage(String.fromCharCode(...bytes.subarray(0, BEGINNING_BYTES)))) {
      throw new Error('The server sent a web page instead of the file');
    }
    downloads += 1;
    const path = `/cache/download-${downloads}.${extension}`;
    await rawFile.create(path, bytes);
    return path;
  },
};

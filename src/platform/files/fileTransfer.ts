import { Directory, File, Paths } from 'expo-file-system';
import { withDeadline } from '@/platform/device/withDeadline';
import { looksLikeWebPage } from '@/platform/links/looksLikeWebPage';
import { fileForm } from './fileForm';
import { postForm } from './postForm';
import { fileAt, pathOf } from './rawFile';
import { extendDeadlineOnProgress, MAX_STALL_MS } from './uploadLimits';

export interface FileUpload {
  url: string;
  /** The path of the file. Its content is never loaded into JavaScript. */
  path: string;
  /** The name of the form's only field, and of the file in it. */
  name: string;
  headers: Readonly<Record<string, string>>;
  signal?: AbortSignal;
}

export interface UploadAnswer {
  status: number;
  /** The text of the answer, which may be empty. */
  body: string;
}

export interface FileDownload {
  url: string;
  /** The extension of the file's name, without the dot. */
  extension: string;
  headers: Readonly<Record<string, string>>;
  signal?: AbortSignal;
}

export interface FileTransfer {
  /**
   * Posts a file as a form. Resolves with any HTTP status, and rejects only if no answer came. After a timeout it
   * rejects with a `TimeoutError`.
   */
  upload: (upload: FileUpload) => Promise<UploadAnswer>;
  /** Downloads a file into the cache and resolves to its plain path. Rejects at any HTTP error status. */
  download: (download: FileDownload) => Promise<string>;
}

/** Enough to recognise a web page. */
const BEGINNING_BYTES = 64;

let transfers = 0;

const newCacheFolder = () => {
  transfers += 1;
  const folder = new Directory(Paths.cache, `transfer-${Date.now()}-${transfers}`);
  folder.create({ intermediates: true });
  return folder;
};

const beginningOf = (file: File) => {
  const handle = file.open();
  try {
    return String.fromCharCode(...handle.readBytes(BEGINNING_BYTES));
  } finally {
    handle.close();
  }
};

export const fileTransfer: FileTransfer = {
  upload: ({ url, path, name, headers, signal }) =>
    withDeadline(MAX_STALL_MS, signal, (deadlineSignal, extendDeadline) =>
      postForm({
        url,
        form: fileForm(name, fileAt(path).uri, name, 'application/octet-stream'),
        headers,
        signal: deadlineSignal,
        onProgress: extendDeadlineOnProgress(extendDeadline),
      }),
    ),

  download: async ({ url, extension, headers, signal }) => {
    const file = new File(newCacheFolder(), `download.${extension}`);
    await withDeadline(MAX_STALL_MS, signal, (deadlineSignal, extendDeadline) =>
      File.downloadFileAsync(url, file, {
        headers: { ...headers },
        onProgress: () => extendDeadline(MAX_STALL_MS),
        signal: deadlineSignal,
      }),
    );
    if (looksLikeWebPage(beginningOf(file))) {
      file.delete();
      throw new Error('The server sent a web page instead of the file');
    }
    return pathOf(file.uri);
  },
};

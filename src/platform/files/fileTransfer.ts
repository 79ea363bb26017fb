import { Directory, File, Paths } from 'expo-file-system';
import { withDeadline } from '@/platform/device/withDeadline';
import { looksLikeWebPage } from '@/platform/links/looksLikeWebPage';
import { fileForm } from './fileForm';
import { postForm } from './postForm';
import { fileAt, pathOf } from './rawFile';
import { extendDeadlineOnProgress, MAX_STALL_MS } from './uploadLimits';

export interface FileUpload {
  url: string;
  /** Where the file lies. Its bytes never pass through the script. */
  path: string;
  /** The name of the form's one field, and of the file in it. */
  name: string;
  headers: Readonly<Record<string, string>>;
  signal?: AbortSignal;
}

export interface UploadAnswer {
  status: number;
  /** Empty when the server said nothing. */
  body: string;
}

export interface FileDownload {
  url: string;
  /** Ending of the file's name, without the dot. */
  extension: string;
  headers: Readonly<Record<string, string>>;
  signal?: AbortSignal;
}

export interface FileTransfer {
  /**
   * Posts a file as a form. Resolves at any HTTP status. Rejects only when no answer came: with a `TimeoutError` when
   * the time was over.
   */
  upload: (upload: FileUpload) => Promise<UploadAnswer>;
  /** Downloads a file into the cache and resolves to its plain path. Rejects at any HTTP error status. */
  download: (download: FileDownload) => Promise<string>;
}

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
    withDeadline(MAX_STALL_MS, signal, (deadline, extendDeadline) =>
      postForm({
        url,
        form: fileForm(name, fileAt(path).uri, name, 'application/octet-stream'),
        headers,
        signal: deadline,
        onProgress: extendDeadlineOnProgress(extendDeadline),
      }),
    ),

  download: async ({ url, extension, headers, signal }) => {
    const file = new File(newCacheFolder(), `download.${extension}`);
    await withDeadline(MAX_STALL_MS, signal, (deadline, extendDeadline) =>
      File.downloadFileAsync(url, file, {
        headers: { ...headers },
        onProgress: () => extendDeadline(MAX_STALL_MS),
        signal: deadline,
      }),
    );
    if (looksLikeWebPage(beginningOf(file))) {
      file.delete();
      throw new Error('A web page came in place of the file');
    }
    return pathOf(file.uri);
  },
};

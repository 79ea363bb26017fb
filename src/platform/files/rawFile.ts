import { Directory, File, Paths } from 'expo-file-system';
import { isIOS } from '@/platform/device/os';

export interface RawFileStatus {
  /** In bytes. */
  size: number;
}

const SCHEME = 'file://';

/** Turns a `file://` address into a plain path. */
export const pathOf = (address: string) => decodeURI(address.slice(SCHEME.length));

/** The app's folder for documents: a `file://` address on Android, a plain path on iOS. */
export const documentsFolder = () => {
  const address = Paths.document.uri.replace(/\/$/, '');
  return isIOS() ? pathOf(address) : address;
};

const addressOf = (path: string) => (path.startsWith(SCHEME) ? path : SCHEME + encodeURI(path));

export const fileAt = (path: string) => new File(addressOf(path));

/** Reads and writes binary files, which can grow piece by piece. */
export const rawFile = {
  /** Replaces an existing file. */
  create: async (path: string, bytes: Uint8Array<ArrayBuffer>) => {
    const file = fileAt(path);
    file.create({ overwrite: true, intermediates: true });
    file.write(bytes);
  },
  append: async (path: string, bytes: Uint8Array<ArrayBuffer>) => fileAt(path).write(bytes, { append: true }),
  remove: async (path: string) => {
    const file = fileAt(path);
    if (file.exists) {
      file.delete();
    }
  },
  exists: async (path: string) => fileAt(path).exists,
  namesIn: async (folder: string) => new Directory(addressOf(folder)).list().map(({ name }) => name),
  /** Resolves to null if the file does not exist. */
  stat: async (path: string): Promise<RawFileStatus | null> => {
    const { exists, size } = fileAt(path).info();
    return exists ? { size: size ?? 0 } : null;
  },
  /** In bytes. */
  freeSpace: async () => Paths.availableDiskSpace,
};

export type RawFiles = typeof rawFile;

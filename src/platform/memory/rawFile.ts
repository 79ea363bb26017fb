import type { RawFileStatus, RawFiles } from '@/platform/files/rawFile';

type Pieces = Uint8Array<ArrayBuffer>[];

const files = new Map<string, Pieces>();

export const documentsFolder = () => 'file:///documents';

const sizeOf = (pieces: Pieces) => pieces.reduce((size, piece) => size + piece.length, 0);

/** The files of browsers and tests. They are kept in memory, so a reload of the page deletes them. */
export const rawFile: RawFiles = {
  create: async (path, bytes) => {
    files.set(path, [bytes]);
  },
  append: async (path, bytes) => {
    const file = files.get(path);
    if (!file) {
      throw new Error(`No such file: ${path}`);
    }
    file.push(bytes);
  },
  remove: async (path) => {
    files.delete(path);
  },
  exists: async (path) => files.has(path),
  namesIn: async (folder) =>
    [...files.keys()]
      .filter((path) => path.startsWith(`${folder}/`))
      .map((path) => path.slice(folder.length + 1)),
  stat: async (path): Promise<RawFileStatus | null> => {
    const file = files.get(path);
    return file ? { size: sizeOf(file) } : null;
  },
  freeSpace: async () => Number.POSITIVE_INFINITY,
};

/** Returns the content of a file for its upload, or null if the file does not exist. */
export const piecesOfFile = (path: string) => files.get(path) ?? null;

import type { RawFileStatus, RawFiles } from '@/platform/files/rawFile';

interface MemoryFile {
  pieces: Uint8Array<ArrayBuffer>[];
  modifiedAt: number;
}

const files = new Map<string, MemoryFile>();

export const documentsFolder = () => 'file:///documents';

const sizeOf = ({ pieces }: MemoryFile) => pieces.reduce((size, piece) => size + piece.length, 0);

/** The files of browsers and tests, which have no folder of their own: they last as long as the page. */
export const rawFile: RawFiles = {
  create: async (path, bytes) => {
    files.set(path, { pieces: [bytes], modifiedAt: Date.now() });
  },
  append: async (path, bytes) => {
    const file = files.get(path);
    if (!file) {
      throw new Error(`No such file: ${path}`);
    }
    file.pieces.push(bytes);
    file.modifiedAt = Date.now();
  },
  remove: async (path) => {
    files.delete(path);
  },
  exists: async (path) => files.has(path),
  stat: async (path): Promise<RawFileStatus | null> => {
    const file = files.get(path);
    return file ? { size: sizeOf(file), modifiedAt: file.modifiedAt } : null;
  },
};

/** What a file holds, for the upload; null where there is no such file. */
export const piecesOfFile = (path: string) => files.get(path)?.pieces ?? null;

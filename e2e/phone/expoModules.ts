import { randomFillSync, randomUUID } from 'node:crypto';
import type { PhoneMemory } from './startPhone';

type Listener = (...values: unknown[]) => void;

class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener) {
    const listeners = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, listeners.add(listener));
    return { remove: () => listeners.delete(listener) };
  }

  removeAllListeners(name: string) {
    this.listeners.delete(name);
  }
}

class SharedObject extends EventEmitter {
  release() {}
}

class SharedRef extends SharedObject {}

class NativeModule extends EventEmitter {}

class FileTask extends SharedObject {}

const fileSystem = ({ files }: PhoneMemory) => {
  class FileSystemFile extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }

    get exists() {
      return files.has(this.uri);
    }

    validatePath() {}

    create() {
      files.set(this.uri, '');
    }

    write(text: string) {
      files.set(this.uri, text);
    }

    textSync() {
      return files.get(this.uri);
    }

    async text() {
      return files.get(this.uri);
    }

    open() {
      const bytes = Buffer.from(files.get(this.uri) ?? '');
      return { readBytes: (length: number) => bytes.subarray(0, length), close: () => {} };
    }

    delete() {
      files.delete(this.uri);
    }

    info() {
      return { exists: this.exists, size: files.get(this.uri)?.length };
    }
  }

  class FileSystemDirectory extends FileSystemFile {
    listAsRecords() {
      return [];
    }
  }

  return {
    FileSystemFile,
    FileSystemDirectory,
    FileSystemUploadTask: FileTask,
    FileSystemDownloadTask: FileTask,
    FileSystemWatcher: FileTask,
    documentDirectory: 'file:///documents/',
    cacheDirectory: 'file:///cache/',
    bundleDirectory: 'file:///app/',
    appleSharedContainers: {},
    /** Downloads a file that a test has put into `files` under this address. */
    downloadFileAsync: async (url: string, { uri }: FileSystemFile) => {
      const text = files.get(url);
      if (text === undefined) throw new Error(`There is no file at ${url}`);
      files.set(uri, text);
      return uri;
    },
  };
};

const secureStore = (memory: PhoneMemory) => ({
  getValueWithKeyAsync: async (key: string) => {
    if (memory.isLocked) throw new Error('User interaction is not allowed');
    return memory.secrets.get(key) ?? null;
  },
  setValueWithKeyAsync: async (secret: string, key: string) => {
    memory.secrets.set(key, secret);
  },
  deleteValueWithKeyAsync: async (key: string) => {
    memory.secrets.delete(key);
  },
});

const LOCALE = { languageTag: 'en-GB', languageCode: 'en', regionCode: 'GB', measurementSystem: 'metric' };

const resolveToNull = async () => null;

/** The global object `expo`, on which Expo's libraries find their native modules and the classes of these. */
export const expoGlobals = (memory: PhoneMemory) => {
  const modules = {
    ExpoAppleAuthentication: { isAvailableAsync: async () => true },
    ExpoAsset: { downloadAsync: async (url: string) => url },
    ExpoClipboard: {},
    ExpoCrypto: { getRandomValues: randomFillSync },
    ExpoCryptoAES: { EncryptionKey: class {}, SealedData: class {} },
    ExpoFontLoader: { loadAsync: resolveToNull, getLoadedFonts: () => [] },
    ExpoImageManipulator: {},
    ExponentImagePicker: {},
    ExpoKeepAwake: { activate: resolveToNull, deactivate: resolveToNull },
    ExpoLinking: { getLinkingURL: () => null },
    ExpoLocalization: { getLocales: () => [LOCALE], getCalendars: () => [{ timeZone: 'Europe/Dublin' }] },
    ExpoLocation: {},
    ExpoScreenOrientation: { lockAsync: resolveToNull },
    ExpoSecureStore: secureStore(memory),
    ExpoSharing: {},
    ExpoSplashScreen: {},
    ExpoStoreReview: { isAvailableAsync: async () => false },
    ExpoSystemUI: {},
    ExpoVideo: {},
    ExponentConstants: {},
    FileSystem: fileSystem(memory),
  };
  return {
    EventEmitter,
    SharedObject,
    SharedRef,
    NativeModule,
    uuidv4: randomUUID,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    modules: Object.fromEntries(
      Object.entries(modules).map(([name, members]) => [name, Object.assign(new NativeModule(), members)]),
    ),
  };
};

const STORE = 'texts';

const toPromise = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** Opens a database for texts in the browser. It holds far more than `localStorage`. */
export const openBrowserDatabase = (name: string) => {
  let opened: Promise<IDBDatabase> | undefined;
  const open = () => {
    if (!opened) {
      const request = indexedDB.open(name);
      request.onupgradeneeded = () => request.result.createObjectStore(STORE);
      opened = toPromise(request);
    }
    return opened;
  };
  const openStore = async (mode: IDBTransactionMode) =>
    (await open()).transaction(STORE, mode).objectStore(STORE);

  return {
    get: async (key: string): Promise<string | null> =>
      (await toPromise<string | undefined>((await openStore('readonly')).get(key))) ?? null,
    set: async (key: string, text: string) => {
      await toPromise((await openStore('readwrite')).put(text, key));
    },
    remove: async (keys: readonly string[]) => {
      const store = await openStore('readwrite');
      await Promise.all(keys.map((key) => toPromise(store.delete(key))));
    },
    keys: async () => (await toPromise((await openStore('readonly')).getAllKeys())).map(String),
    entries: async (): Promise<(readonly [string, string])[]> => {
      const store = await openStore('readonly');
      const [keys, texts] = await Promise.all([
        toPromise(store.getAllKeys()),
        toPromise<string[]>(store.getAll()),
      ]);
      return keys.map((key, index) => [String(key), texts[index] ?? ''] as const);
    },
    clear: async () => {
      await toPromise((await openStore('readwrite')).clear());
    },
  };
};

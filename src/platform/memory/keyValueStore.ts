import type { KeyValueStore } from '@/platform/storage/keyValueStore';

const texts = new Map<string, string>();

/** The key-value store of tests. */
export const keyValueStore: KeyValueStore = {
  get: async (key) => texts.get(key) ?? null,
  set: async (key, text) => {
    texts.set(key, text);
  },
  remove: async (keys) => {
    for (const key of keys) {
      texts.delete(key);
    }
  },
  entries: async () => [...texts],
  clear: async () => texts.clear(),
};

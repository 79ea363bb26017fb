import type { KeyValueStore } from '@/platform/storage/keyValueStore';

const texts = new Map<string, string>();

let limit = Number.POSITIVE_INFINITY;

/** Limits the size of all texts together. Beyond it `set` fails, as on a full phone. */
export const limitKeyValueStore = (characters: number) => {
  limit = characters;
};

/** The key-value store of tests. */
export const keyValueStore: KeyValueStore = {
  get: async (key) => texts.get(key) ?? null,
  set: async (key, text) => {
    const others = [...texts].filter(([other]) => other !== key);
    if (others.reduce((size, [, { length }]) => size + length, text.length) > limit) {
      throw new Error('database or disk is full (code 13 SQLITE_FULL)');
    }
    texts.set(key, text);
  },
  remove: async (keys) => {
    for (const key of keys) {
      texts.delete(key);
    }
  },
  keys: async () => [...texts.keys()],
  entries: async () => [...texts],
  clear: async () => texts.clear(),
};

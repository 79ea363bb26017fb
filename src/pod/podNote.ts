import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { check } from '@/core/data/check';
import { logError } from '@/core/log';
import { userIdOf } from '@/core/session/session';
import { credentialStore } from '@/platform/storage/credentialStore';

type Subject = 'brokenFlash' | 'emptiedPod' | 'flightMode' | 'missedSessions' | 'receipts';

/**
 * Under which the phone notes something of a user's pod that the server can't tell yet. Such notes lie in the
 * credential store, because a sign-out empties the other one.
 */
export const noteKey = (subject: Subject, { token }: Api, uuid: string) =>
  `${subject}_${userIdOf(token ?? '')}_${uuid}`;

/** A note of several values. `none` stands for one that is missing or damaged. */
export const podNote = <Value>(subject: Subject, schema: v.GenericSchema<unknown, Value>, none: Value) => {
  const Text = v.pipe(v.string(), v.parseJson(), schema);
  /** A phone may lock its store in the middle of a sync. */
  const lastKnown = new Map<string, Value>();
  return {
    read: async (api: Api, uuid: string): Promise<Value> => {
      const key = noteKey(subject, api, uuid);
      try {
        const text = await credentialStore.get(key);
        lastKnown.set(key, (text && check(Text, text)) || none);
      } catch (error) {
        logError(error);
      }
      return lastKnown.get(key) ?? none;
    },
    write: async (api: Api, uuid: string, value: Value) => {
      const key = noteKey(subject, api, uuid);
      lastKnown.set(key, value);
      await credentialStore.set(key, JSON.stringify(value));
    },
    remove: async (api: Api, uuid: string) => {
      const key = noteKey(subject, api, uuid);
      lastKnown.delete(key);
      await credentialStore.remove(key);
    },
  };
};

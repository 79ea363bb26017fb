import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { parseData } from '@/core/data/parseData';
import { logError } from '@/core/log';
import { userIdOf } from '@/core/session/session';
import { credentialStore } from '@/platform/storage/credentialStore';

type Subject = 'brokenFlash' | 'emptiedPod' | 'flightMode' | 'missedSessions' | 'receipts';

/**
 * The key of a note that the phone keeps about a user's pod, such as a change that the server does not have yet.
 * Notes are kept in the credential store, because a sign-out empties the app's other store.
 */
export const noteKey = (subject: Subject, { token }: Api, uuid: string) =>
  `${subject}_${userIdOf(token ?? '')}_${uuid}`;

/** A note about a user's pod. `defaultValue` is its value while it is missing or damaged. */
export const podNote = <Value>(
  subject: Subject,
  schema: v.GenericSchema<unknown, Value>,
  defaultValue: Value,
) => {
  const Text = v.pipe(v.string(), v.parseJson(), schema);
  /** Used when the store can't be read, since a phone may lock it in the middle of a sync. */
  const lastKnown = new Map<string, Value>();
  return {
    read: async (api: Api, uuid: string): Promise<Value> => {
      const key = noteKey(subject, api, uuid);
      try {
        const text = await credentialStore.get(key);
        lastKnown.set(key, (text && parseData(Text, text)) || defaultValue);
      } catch (error) {
        logError(error);
      }
      return lastKnown.get(key) ?? defaultValue;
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

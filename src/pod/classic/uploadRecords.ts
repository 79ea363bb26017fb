import type { Api } from '@/core/api/Api';
import { CLEAR_UPLOADS } from '@/core/api/endpoints';
import { sendChange } from '@/core/api/sendChange';
import { logError } from '@/core/log';
import { userIdOf } from '@/core/session/session';
import { credentialStore } from '@/platform/storage/credentialStore';

/*
 * An emptied pod counts its sessions from the beginning. The server, which remembers the last number that it
 * got, would take them for old ones until it is told. The phone remembers that it still has to tell it; it
 * does so in the credential store because a sign-out empties the other one.
 */

/** A pod may go off to empty itself without confirming it; such a reset stays `begun`. */
type Reset = 'begun' | 'done';

const keyOf = ({ token }: Api, uuid: string) => `emptiedPod_${userIdOf(token ?? '')}_${uuid}`;

export const rememberReset = (api: Api, uuid: string, reset: Reset) =>
  credentialStore.set(keyOf(api, uuid), `${reset} ${Date.now()}`);

const clearUploadRecords = async (api: Api, uuid: string) => {
  const { status, data } = await api.patch(CLEAR_UPLOADS, {});
  if (status !== 200 || !data) {
    throw new Error('The server did not say that it has cleared its records');
  }
  await credentialStore.remove(keyOf(api, uuid)).catch(logError);
};

/** Null, as for no reset, when the store can't be read. */
const rememberedReset = (api: Api, uuid: string) =>
  credentialStore.get(keyOf(api, uuid)).catch((error: unknown) => {
    logError(error);
    return null;
  });

const clearRecordsAfter = async (
  reset: Reset,
  api: Api,
  uuid: string,
  isEmptied: (resetAt: number) => boolean,
) => {
  const [remembered, resetAt] = (await rememberedReset(api, uuid))?.split(' ') ?? [];
  const isWanted = remembered === reset && isEmptied(Number(resetAt));
  if (isWanted) {
    await clearUploadRecords(api, uuid);
  }
  return isWanted;
};

/** Call it before asking the server what it has from a pod. */
export const clearRecordsOfEmptiedPod = (api: Api, uuid: string) =>
  clearRecordsAfter('done', api, uuid, () => true);

/** `isEmptied` judges by what the pod holds whether the reset took place. Resolves to true when it did. */
export const clearRecordsOfUnconfirmedReset = (
  api: Api,
  uuid: string,
  isEmptied: (resetAt: number) => boolean,
) => clearRecordsAfter('begun', api, uuid, isEmptied);

/** Lets the server forget what it had from the user's pod, which has been emptied. */
export const callClearUploadRecords = (uuid: string) => sendChange((api) => clearUploadRecords(api, uuid));

import type { Api } from '../core/api/Api';
import { CLEAR_UPLOADS } from '../core/api/endpoints';
import { logError } from '../core/log';
import { userIdOf } from '../core/session/session';
import type { AppThunk } from '../core/store/AppThunk';
import { credentialStore } from '../platform/credentialStore';

/*
 * An emptied pod counts its sessions from the beginning. The server, which remembers the last number that it
 * got, would take them for old ones until it is told. The phone remembers that it still has to tell it; it
 * does so in the credential store because a sign-out empties the other one.
 */

const keyOf = ({ token }: Api, uuid: string) => `emptiedPod_${userIdOf(token ?? '')}_${uuid}`;

export const rememberEmptiedPod = (api: Api, uuid: string) => credentialStore.set(keyOf(api, uuid), 'true');

const clearUploadRecords = async (api: Api, uuid: string) => {
  const { status, data } = await api.patch(CLEAR_UPLOADS, {});
  if (status !== 200 || !data) {
    throw new Error('The server did not say that it has cleared its records');
  }
  await credentialStore.remove(keyOf(api, uuid));
};

/** For who is about to ask the server what it has from a pod. */
export const clearRecordsOfEmptiedPod = async (api: Api, uuid: string) => {
  if (await credentialStore.get(keyOf(api, uuid))) {
    await clearUploadRecords(api, uuid);
  }
};

/** Lets the server forget what it had from the user's pod, which has been emptied. */
export const callClearUploadRecords =
  (uuid: string): AppThunk<Promise<boolean>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      await clearUploadRecords(api, uuid);
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };

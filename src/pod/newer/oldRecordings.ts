import type { AppThunk } from '@/core/store/AppThunk';
import { rawFile } from '@/platform/files/rawFile';
import { withSilenceTimeout } from '@/pod/link/withSilenceTimeout';
import { FILES_FOLDER } from './filesFolder';
import { requestAllUploadedSessions } from './sessionList';

/** A sign-out should not wait longer than this for the server. */
const MAX_WAIT_MS = 5000;

const listRecordings = async () =>
  (await rawFile.namesIn(FILES_FOLDER)).filter((name) => /^\d+_\d+\.raw$/.test(name));

const remove = (names: readonly string[]) =>
  Promise.all(names.map((name) => rawFile.remove(`${FILES_FOLDER}/${name}`)));

/** Used for a deleted account, since the server may no longer tell which recordings it has. */
export const removeAllRecordings = async () => remove(await listRecordings());

/**
 * Removes the recordings that the server already has. Earlier versions of the app kept them, and an interrupted
 * sync may have left one behind.
 */
export const removeOldRecordings = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const uuid = getState().pod.pairedPod?.uuid;
  const names = await listRecordings();
  if (uuid === undefined || names.length === 0) {
    return;
  }
  const { sessionTimes } = await withSilenceTimeout(
    () => dispatch(requestAllUploadedSessions(uuid)),
    MAX_WAIT_MS,
  );
  await remove(names.filter((name) => sessionTimes.includes(Number.parseInt(name, 10))));
};

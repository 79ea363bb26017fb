import type { AppThunk } from '@/core/store/AppThunk';
import { rawFile } from '@/platform/files/rawFile';
import { failWhenSilent } from '@/pod/link/failWhenSilent';
import { FILES_FOLDER } from './filesFolder';
import { requestAllUploadedSessions } from './sessionList';

/** Nobody who signs out should wait longer for a server. */
const MAX_WAIT_MS = 5000;

/** Earlier versions of the app kept what they had uploaded, and what broke off may still lie there. */
export const removeOldRecordings = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const uuid = getState().pod.pairedPod?.uuid;
  const recordings = (await rawFile.namesIn(FILES_FOLDER)).filter((name) => /^\d+_\d+\.raw$/.test(name));
  if (uuid === undefined || recordings.length === 0) {
    return;
  }
  const { sessionTimes } = await failWhenSilent(
    () => dispatch(requestAllUploadedSessions(uuid)),
    MAX_WAIT_MS,
  );
  const uploaded = recordings.filter((name) => sessionTimes.includes(Number.parseInt(name, 10)));
  await Promise.all(uploaded.map((name) => rawFile.remove(`${FILES_FOLDER}/${name}`)));
};

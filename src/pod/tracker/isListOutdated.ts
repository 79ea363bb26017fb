import type { AppThunk } from '@/core/store/AppThunk';
import { getLastUploadNumber } from '@/pod/classic/sessionListing';
import { newSessionsOf, requestAllUploadedSessions } from '@/pod/newer/sessionList';
import { DeviceType, type PodRecord } from '@/pod/PodRecord';
import { isK5DeviceSession, isPodSnapshot, type RecordedSession } from '@/pod/RecordedSession';

const hasOfClassicPod =
  (uuid: string, listed: readonly RecordedSession[]): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const lastUploaded = (await dispatch(getLastUploadNumber(uuid))) ?? 0;
    return listed.filter(isPodSnapshot).some(({ sessionNumber }) => sessionNumber <= lastUploaded);
  };

const hasOfNewerPod =
  (uuid: string, listed: readonly RecordedSession[]): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { sessionTimes } = await dispatch(requestAllUploadedSessions(uuid));
    return newSessionsOf(listed.filter(isK5DeviceSession), sessionTimes).length < listed.length;
  };

/** Whether the server may have some of the sessions already: another phone of the user's may have sent them. */
export const isListOutdated =
  ({ uuid, deviceType }: PodRecord, listed: readonly RecordedSession[]): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    dispatch(
      deviceType === DeviceType.K5 ? hasOfNewerPod(uuid, listed) : hasOfClassicPod(uuid, listed),
    ).catch(() => false);

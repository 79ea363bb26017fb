import type { AppThunk } from '@/core/store/AppThunk';
import { TimeoutError } from '@/platform/device/TimeoutError';
import type { PodRecord } from '@/pod/PodRecord';
import { isK5DeviceSession, type K5DeviceSession } from '@/pod/RecordedSession';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { updateFirmwareVersion } from '@/pod/server/podServer';
import type { SessionSource } from '@/pod/upload/SessionSource';
import { getDeviceBleId, getDeviceDetails, readDeviceData } from './device';
import { downloadK5Session } from './download';
import { endDownloadMode, setDownloadModeIfNotAlready, turnOffDevice } from './downloadMode';
import { newerSource, requestAllUploadedSessions } from './sessionList';

/** Prepares a newer pod for the transfer of its sessions. */
export const openNewerPod =
  (pod: PodRecord): AppThunk<Promise<SessionSource<K5DeviceSession>>> =>
  async (dispatch, _getState, { api }) => {
    const deviceId = await dispatch(getDeviceBleId(pod));
    if (!deviceId || !(await dispatch(setDownloadModeIfNotAlready({ ...pod, deviceId })))) {
      await dispatch(endDownloadMode());
      throw new Error('Error putting device in download mode');
    }
    const foundPod = { ...pod, deviceId };
    const details = await dispatch(getDeviceDetails(foundPod));
    const firmware = details?.firmware || 'Unknown';
    const family = details?.family || 'K5';
    const firmwareVersion = `${family}${firmware}`;
    if (details?.firmware && !pod.installedFirmwareVersion) {
      dispatch(updateFirmwareVersion(pod, firmwareVersion));
    }

    return {
      ...dispatch(newerSource(foundPod)),
      assertNotRecording: async () => {},
      logStart: (snapshots) => {
        const message = `Syncing ${snapshots.length} sessions`;
        logPodInformationToServer(api, { logType: 'K5 Session Sync', pod, snapshots, message });
      },
      isOfFamily: isK5DeviceSession,
      read: async (session, progressCallback) => {
        const deviceInfo = { firmware, family, name: pod.uuid, deviceId };
        const download = await dispatch(downloadK5Session({ deviceInfo, session, progressCallback }));
        if ('error' in download) {
          throw download.cause instanceof TimeoutError ? download.cause : new Error(download.error);
        }
        return {
          uuid: pod.uuid,
          // The server identifies a newer pod's sessions by their start.
          sessionNumber: session.createTime,
          firmwareVersion,
          // The upload needs a value, though only classic pods have snapshots.
          snapshot: 'a',
          filePath: download.filePath,
        };
      },
      isReachable: async () => Boolean(await dispatch(readDeviceData(deviceId))),
      hasArrived: async ({ createTime }) =>
        (await dispatch(requestAllUploadedSessions(pod.uuid))).sessionTimes.includes(createTime),
      mayHaveArrived: () => false,
      isListedByServer: true,
      release: async () => (await dispatch(turnOffDevice(foundPod))) || dispatch(endDownloadMode()),
      leave: () => dispatch(endDownloadMode()),
    };
  };

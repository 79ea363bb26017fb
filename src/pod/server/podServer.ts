import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { load } from '@/core/api/answers/load';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { sendChange } from '@/core/api/changes/sendChange';
import {
  FIRMWARE_LATEST_VERSION,
  LOG_FACTORY_RESET,
  TURN_OFF_FORCE_POD_UPDATE,
  UPDATE_FIRMWARE,
} from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { DeviceType, type PodRecord } from '@/pod/PodRecord';
import {
  FIRMWARE_LATEST_VERSION_SUCCESS,
  HIDE_FIRMWARE_UPDATE,
  INSTALLED_FIRMWARE_VERSION_UPDATED,
} from '@/pod/podActions';
import { shortVersion } from '@/pod/shortVersion';

const Version = v.pipe(v.string(), v.trim(), v.nonEmpty());

/** Rejects when the server's answer contains no version. */
export const fetchLatestFirmwareVersion = async (api: Api) =>
  readAnswer(Version, await api.get(FIRMWARE_LATEST_VERSION));

export const getLatestFirmwareVersion = () =>
  load(FIRMWARE_LATEST_VERSION, Version, FIRMWARE_LATEST_VERSION_SUCCESS);

/** Stores the firmware version that a pod has reported, and tells the server. */
export const updateFirmwareVersion =
  (pod: PodRecord, firmwareVersion: string): AppThunk<Promise<boolean>> =>
  (dispatch) => {
    // A K5's text begins with its model, as in "Orbani K53.12", so its first characters are not the version.
    const installed = pod.deviceType === DeviceType.K5 ? firmwareVersion : shortVersion(firmwareVersion);
    dispatch(INSTALLED_FIRMWARE_VERSION_UPDATED(installed));
    return dispatch(
      sendChange((api) => api.patch(UPDATE_FIRMWARE({ mpuId: pod.uuid }), { firmwareVersion })),
    );
  };

/** Reports to the server that the pod now has the update which the server demanded. */
export const turnOffForcePodUpdate = ({ uuid }: PodRecord) =>
  sendChange((api) => api.patch(TURN_OFF_FORCE_POD_UPDATE({ uuid })));

/**
 * Call it with the version that a pod has just reported. The server may not have the pod's last update: the report
 * got lost, or the app was closed while the pod was flashed.
 */
export const reportMissedUpdate =
  (pod: PodRecord, firmwareVersion: string, latestVersion: string | undefined): AppThunk =>
  (dispatch) => {
    const installed = shortVersion(firmwareVersion).toUpperCase();
    if (installed === shortVersion(pod.installedFirmwareVersion ?? '').toUpperCase()) {
      return;
    }
    dispatch(updateFirmwareVersion(pod, installed));
    if (pod.forcePodUpdate && installed === latestVersion?.toUpperCase()) {
      dispatch(HIDE_FIRMWARE_UPDATE());
      dispatch(turnOffForcePodUpdate(pod));
    }
  };

export const logFactoryReset =
  (pod: PodRecord): AppThunk<Promise<boolean>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      const { status, data } = await api.post(LOG_FACTORY_RESET, { uuid: pod.uuid });
      return status === 200 && Boolean(data);
    } catch (error) {
      logError(error);
      return false;
    }
  };

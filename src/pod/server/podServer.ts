import {
  FIRMWARE_LATEST_VERSION,
  LOG_FACTORY_RESET,
  TURN_OFF_FORCE_POD_UPDATE,
  UPDATE_FIRMWARE,
} from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { DeviceType, type PodRecord } from '@/pod/PodRecord';
import { FIRMWARE_LATEST_VERSION_SUCCESS, INSTALLED_FIRMWARE_VERSION_UPDATED } from '@/pod/podActions';
import { isRunvikPodFromLocalName } from '@/pod/podBrand';

export const getLatestFirmwareVersion =
  (): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const { status, data } = await api.get(FIRMWARE_LATEST_VERSION);
      if (status === 200 && typeof data === 'string' && data.trim() !== '') {
        dispatch(FIRMWARE_LATEST_VERSION_SUCCESS(data.trim()));
      }
    } catch (error) {
      logError(error);
    }
  };

/** Tells the server which firmware a pod has. */
export const updateFirmwareVersion =
  (pod: PodRecord, firmwareVersion: string | undefined): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    if (!isRunvikPodFromLocalName(pod.localName) && pod.deviceType !== DeviceType.K5) {
      return;
    }
    try {
      await api.patch(UPDATE_FIRMWARE({ mpuId: pod.uuid }), { firmwareVersion });
      if (firmwareVersion) {
        dispatch(INSTALLED_FIRMWARE_VERSION_UPDATED(firmwareVersion.slice(0, 5)));
      }
    } catch (error) {
      logError(error);
    }
  };

/** The update that the server demanded has been made. */
export const turnOffForcePodUpdate =
  (pod: PodRecord | null): AppThunk<Promise<boolean>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      if (pod) {
        await api.patch(TURN_OFF_FORCE_POD_UPDATE({ uuid: pod.uuid }));
      }
      return pod !== null;
    } catch (error) {
      logError(error);
      return false;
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

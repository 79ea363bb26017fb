import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import {
  FIRMWARE_LATEST_VERSION,
  LOG_FACTORY_RESET,
  TURN_OFF_FORCE_POD_UPDATE,
  UPDATE_FIRMWARE,
} from '@/core/api/endpoints';
import { load } from '@/core/api/load';
import { readAnswer } from '@/core/api/readAnswer';
import { sendChange } from '@/core/api/sendChange';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import type { PodRecord } from '@/pod/PodRecord';
import { FIRMWARE_LATEST_VERSION_SUCCESS, INSTALLED_FIRMWARE_VERSION_UPDATED } from '@/pod/podActions';

const Version = v.pipe(v.string(), v.trim(), v.nonEmpty());

/** Rejects when the server does not tell. */
export const readLatestFirmwareVersion = async (api: Api) =>
  readAnswer(Version, await api.get(FIRMWARE_LATEST_VERSION));

export const getLatestFirmwareVersion = () =>
  load(FIRMWARE_LATEST_VERSION, Version, FIRMWARE_LATEST_VERSION_SUCCESS);

/** Tells the server which firmware a pod has. */
export const updateFirmwareVersion =
  (pod: PodRecord, firmwareVersion: string | undefined): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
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
export const turnOffForcePodUpdate = ({ uuid }: PodRecord) =>
  sendChange((api) => api.patch(TURN_OFF_FORCE_POD_UPDATE({ uuid })));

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

import type { Api } from '@/core/api/Api';
import { sendChange } from '@/core/api/changes/sendChange';
import { UPDATE_FLIGHT_MODE } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { credentialStore } from '@/platform/storage/credentialStore';
import type { PodRecord } from '@/pod/PodRecord';
import { noteKey } from '@/pod/podNote';

/* A pod in airplane mode can't be reached. The phone remembers the mode until the server has it. */

const keyOf = (api: Api, uuid: string) => noteKey('flightMode', api, uuid);

const removeNote = (api: Api, uuid: string) => credentialStore.remove(keyOf(api, uuid)).catch(logError);

const sendFlightMode = (uuid: string, isFlightMode: boolean) =>
  sendChange((api) => api.patch(UPDATE_FLIGHT_MODE({ mpuId: uuid }), { isFlightMode }));

/**
 * Tells the server that a pod is in airplane mode. If that fails, the app tries again when it next loads the pod.
 */
export const reportFlightMode =
  ({ uuid }: PodRecord): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    await credentialStore.set(keyOf(api, uuid), 'on').catch(logError);
    if (await dispatch(sendFlightMode(uuid, true))) {
      await removeNote(api, uuid);
    }
  };

/** Tells the server that a pod is no longer in airplane mode, since it has answered. */
export const reportFlightModeOff =
  ({ uuid, isFlightMode }: PodRecord): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    await removeNote(api, uuid);
    if (isFlightMode) {
      await dispatch(sendFlightMode(uuid, false));
    }
  };

/** Returns the server's pod. If only this phone knows that it is in airplane mode, adds that and reports it. */
export const withUnreportedFlightMode =
  (pod: PodRecord): AppThunk<Promise<PodRecord>> =>
  async (dispatch, _getState, { api }) => {
    const note = await credentialStore.get(keyOf(api, pod.uuid)).catch(logError);
    if (!note) {
      return pod;
    }
    dispatch(reportFlightMode(pod));
    return { ...pod, isFlightMode: true };
  };

import { UPDATE_FLIGHT_MODE } from '@/core/api/endpoints';
import { sendChange } from '@/core/api/sendChange';
import { logError } from '@/core/log';
import { userIdOf } from '@/core/session/session';
import type { AppThunk } from '@/core/store/AppThunk';
import { credentialStore } from '@/platform/storage/credentialStore';
import type { PodRecord } from '@/pod/PodRecord';

/*
 * A pod in airplane mode is out of reach, whether or not the server has heard of it. Until it has, the phone
 * remembers that mode; it does so in the credential store because a sign-out empties the other one.
 */

const keyOf = (token: string | null, uuid: string) => `flightMode_${userIdOf(token ?? '')}_${uuid}`;

/** Tells the server whether a pod is in airplane mode. What it does not take is told when the pod is next loaded. */
export const reportFlightMode =
  ({ uuid }: PodRecord, isFlightMode: boolean): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    const key = keyOf(api.token, uuid);
    const forget = () => credentialStore.remove(key).catch(logError);
    await (isFlightMode ? credentialStore.set(key, 'on').catch(logError) : forget());
    const report = sendChange(({ patch }) => patch(UPDATE_FLIGHT_MODE({ mpuId: uuid }), { isFlightMode }));
    if ((await dispatch(report)) && isFlightMode) {
      await forget();
    }
  };

/** A pod as the server lists it, but in airplane mode if only the phone knows of that; the server is then told. */
export const withUnreportedFlightMode =
  (pod: PodRecord): AppThunk<Promise<PodRecord>> =>
  async (dispatch, _getState, { api }) => {
    const note = await credentialStore.get(keyOf(api.token, pod.uuid)).catch(logError);
    if (!note) {
      return pod;
    }
    dispatch(reportFlightMode(pod, true));
    return { ...pod, isFlightMode: true };
  };

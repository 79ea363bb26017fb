import { logError } from '@/core/log';
import { sleep } from '@/core/time/waiting';
import type { PodRecord } from '@/pod/PodRecord';
import { type DeviceThunk, type GetOrbaniApi, readDeviceData, withDevice, withFallback } from './device';

/*
 * A pod sends its sessions only in download mode, which the device interface calls "pass-through". It may be unable
 * to record meanwhile, so the app ends this mode as soon as possible. As in `device.ts`, no function rejects.
 */

/** The pod needs this pause between leaving download mode and entering it again. */
const PASS_THROUGH_PAUSE_MS = 300;

/** The pod may be out of reach when the app disconnects it or turns it off. */
const MAX_WAIT_TO_LEAVE_MS = 5000;

/** The id of the device that the app has put into download mode, until the app ends this mode. */
let downloadingId: string | null = null;

/** Resolves when the last device has been disconnected. Until then the pod must not be asked for sessions. */
let disconnecting: Promise<void> = Promise.resolve();

/** Switches the mode off first, since the pod may still be in that of the last transfer. */
const setDownloadMode = async (getOrbaniApi: GetOrbaniApi, deviceId: string) => {
  await getOrbaniApi().setPassThroughOn(deviceId, false);
  await sleep(PASS_THROUGH_PAUSE_MS);
  await getOrbaniApi().setPassThroughOn(deviceId, true);
  return true;
};

/** Resolves to true when the pod is ready to send sessions. A pod that stops answering gets no more commands. */
export const setDownloadModeIfNotAlready =
  (pod: PodRecord): DeviceThunk<boolean> =>
  async (dispatch) => {
    await disconnecting;
    return dispatch(
      withDevice(pod, false, async (getOrbaniApi, deviceId) => {
        downloadingId = deviceId;
        const reading = await dispatch(readDeviceData(deviceId));
        return reading?.isInDownloadMode || setDownloadMode(getOrbaniApi, deviceId);
      }),
    );
  };

/** Waits only briefly, since a pod may switch itself off without answering. */
export const turnOffDevice = (pod: PodRecord) =>
  withDevice(
    pod,
    false,
    async (getOrbaniApi, deviceId) => {
      await getOrbaniApi().turnOffDevices([deviceId]);
      downloadingId = null;
      return true;
    },
    MAX_WAIT_TO_LEAVE_MS,
  );

/** Ends download mode first, because the device would stay in it. */
export const disconnectFromDevice =
  (deviceId: string): DeviceThunk<void> =>
  (dispatch) => {
    if (downloadingId === deviceId) {
      downloadingId = null;
    }
    disconnecting = dispatch(
      withFallback<void>(
        undefined,
        async (getOrbaniApi) => {
          await getOrbaniApi().setPassThroughOn(deviceId, false).catch(logError);
          await getOrbaniApi().disconnectDevices([deviceId]);
        },
        MAX_WAIT_TO_LEAVE_MS,
      ),
    );
    return disconnecting;
  };

/** Disconnects the pod that was asked for its sessions last, unless that has happened already. */
export const endDownloadMode = (): DeviceThunk<void> => async (dispatch) => {
  await (downloadingId ? dispatch(disconnectFromDevice(downloadingId)) : disconnecting);
};

export const disconnectFromPairedPod = (): DeviceThunk<void> => async (dispatch, getState) => {
  const deviceId = getState().pod.pairedPod?.deviceId;
  if (deviceId) {
    await dispatch(disconnectFromDevice(deviceId));
  }
};

import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { screens } from '@/core/analytics/screens';
import type { Api } from '@/core/api/Api';
import { commonHeaders } from '@/core/api/commonHeaders';
import { FIRMWARE, FIRMWARE_LATEST_VERSION } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import { absoluteUrl } from '@/core/serverAddress/baseUrl';
import type { AppThunk } from '@/core/store/AppThunk';
import { TimeoutError } from '@/platform/device/TimeoutError';
import { fileTransfer } from '@/platform/files/fileTransfer';
import { rawFile } from '@/platform/files/rawFile';
import { allowScreenToSleep } from '@/platform/screen/screenAwake';
import { logDiagnostic } from '@/pod/link/logDiagnostic';
import { messageOf } from '@/pod/link/messageOf';
import { type PodLink, podLink } from '@/pod/link/podLink';
import { LOW_BATTERY } from '@/pod/lowBattery';
import type { PodRecord } from '@/pod/PodRecord';
import {
  FIRMWARE_UPDATE_FAILED,
  FIRMWARE_UPDATE_PROGRESS,
  FIRMWARE_UPDATE_START,
  FIRMWARE_UPDATE_SUCCESS,
  FIRMWARE_UPDATE_SUCCESS_CHANGE,
  HIDE_FIRMWARE_UPDATE,
} from '@/pod/podActions';
import { PodError } from '@/pod/podFailure';
import {
  fetchLatestFirmwareVersion,
  turnOffForcePodUpdate,
  updateFirmwareVersion,
} from '@/pod/server/podServer';
import { shortVersion } from '@/pod/shortVersion';
import { throttleProgress } from '@/pod/upload/syncProgress';
import { assertPodNotRecording } from './assertPodNotRecording';
import { clearFlashNote, isFlashBroken, noteFlashStarted } from './brokenFlash';

const MAX_READS = 3;
const MAX_WAIT_FOR_SERVER_MS = 15_000;

/** A smaller file is no firmware but perhaps the server's error message, which must not be written to a pod. */
const MIN_FIRMWARE_BYTES = 1024;

/**
 * A failed download does not tell its cause, so a second request checks whether the server can be reached. Rejects
 * with that request's error, or blames the server if it succeeds.
 */
const failDownload = async (api: Api, error: unknown) => {
  await api.direct.get(FIRMWARE_LATEST_VERSION, { timeoutMs: MAX_WAIT_FOR_SERVER_MS });
  throw new PodError('server', messageOf(error));
};

const downloadFirmware = async (api: Api) => {
  const filePath = await fileTransfer
    .download({
      url: absoluteUrl(FIRMWARE),
      extension: 'bin',
      headers: { ...commonHeaders(FIRMWARE, api.token), 'Cache-Control': 'no-cache' },
      signal: api.signal,
    })
    .catch((error: unknown) => failDownload(api, error));
  const file = await rawFile.stat(filePath);
  if (file && file.size < MIN_FIRMWARE_BYTES) {
    rawFile.remove(filePath).catch(logError);
    throw new PodError('server', `The firmware file has only ${file.size} bytes`);
  }
  return filePath;
};

/** Whether an answer has the form of a version, such as "X1.23 build 7". */
const isVersion = (answer: string) => answer[0] === 'X' && answer[2] === '.';

/**
 * A pod that has just restarted may not know its version yet, so it is asked up to `MAX_READS` times. Resolves to its
 * last answer, or to null if there was none.
 */
const readNewVersion = async (link: PodLink) => {
  let answer: string | null = null;
  for (let attempt = 0; attempt < MAX_READS; attempt++) {
    answer = await link.getFirmwareVersion().catch(() => answer);
    if (answer !== null && isVersion(answer)) {
      return answer;
    }
  }
  return answer;
};

const assertCharged = async (link: PodLink) => {
  const battery = await link.getBatteryLevel();
  if (battery <= LOW_BATTERY) {
    throw new PodError('battery', `${battery} % of battery are too little for an update`);
  }
};

/**
 * Throws when the pod is recording or its battery is low: an update could then cost a recording or the pod itself.
 * A pod that an earlier update has broken may leave these questions unanswered.
 */
const prepareForFlash = async (link: PodLink, isBroken: boolean) => {
  const steps = [
    () => assertPodNotRecording(link),
    () => assertCharged(link),
    () => link.showTransferLights(),
  ];
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      if (!isBroken || error instanceof PodError) {
        throw error;
      }
      if (error instanceof TimeoutError) {
        // The broken pod is silent, so the other steps would only take as long again.
        return;
      }
    }
  }
};

/** Finds out why a flash failed. A pod that still answers was in reach, so the update itself is to blame. */
const causeOfFailure = async (api: Api, uuid: string, link: PodLink, error: unknown) => {
  const version = await link.getFirmwareVersion().catch(() => null);
  if (version === null) {
    return error;
  }
  await clearFlashNote(api, uuid);
  return new PodError('firmware', messageOf(error));
};

const flash = async (
  api: Api,
  { uuid }: PodRecord,
  link: PodLink,
  filePath: string,
  onProgress: (percent: number) => void,
) => {
  try {
    await prepareForFlash(link, await isFlashBroken(api, uuid));
    await noteFlashStarted(api, uuid);
    await link.updateFirmware(filePath, onProgress).catch(async (error: unknown) => {
      const cause = await causeOfFailure(api, uuid, link, error);
      link.showLights().catch(logError);
      throw cause;
    });
  } finally {
    rawFile.remove(filePath).catch(logError);
  }
};

/**
 * Installs the latest firmware on the pod and resolves to true if the pod then reports the expected version. If
 * `knownVersion` is null, the server is asked for that version.
 */
export const updateFirmware =
  (pod: PodRecord, knownVersion: string | null): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    if (getState().pod.isBusy) {
      return false;
    }
    dispatch(FIRMWARE_UPDATE_SUCCESS_CHANGE(null));
    dispatch(FIRMWARE_UPDATE_START());
    allowScreenToSleep(false).catch(logError);
    const link = podLink(pod, api.signal);
    try {
      const expectedVersion = knownVersion ?? (await fetchLatestFirmwareVersion(api));
      const onProgress = throttleProgress((percent) => dispatch(FIRMWARE_UPDATE_PROGRESS(percent)));
      await flash(api, pod, link, await downloadFirmware(api), onProgress);
      const version = await readNewVersion(link);
      if (version === null) {
        throw new Error('The pod does not answer after the update');
      }
      await clearFlashNote(api, pod.uuid);
      const installed = shortVersion(version).toUpperCase();
      if (installed !== expectedVersion.toUpperCase()) {
        throw new PodError('firmware', `The pod has firmware ${version} after the update`);
      }
      dispatch(updateFirmwareVersion(pod, installed));
      dispatch(turnOffForcePodUpdate(pod));
      dispatch(FIRMWARE_UPDATE_SUCCESS(version));
      dispatch(FIRMWARE_UPDATE_SUCCESS_CHANGE(true));
      return true;
    } catch (error) {
      dispatch(FIRMWARE_UPDATE_FAILED(error));
      dispatch(FIRMWARE_UPDATE_SUCCESS_CHANGE(false));
      if (!api.signal.aborted) {
        const event = new AnalyticsEvent(AnalyticsEventNames.trackerFirmwareUpdateFailed);
        Analytics.trackEvent(screens.TrackerScreen, 'Firmware update failed', event);
      }
      dispatch(logDiagnostic(messageOf(error)));
      return false;
    } finally {
      allowScreenToSleep(true).catch(logError);
    }
  };

export const hideFirmwareUpdate = (): AppThunk => (dispatch) => {
  dispatch(HIDE_FIRMWARE_UPDATE());
};

export const resetFirmwareUpdateSuccessState = (): AppThunk => (dispatch) => {
  dispatch(FIRMWARE_UPDATE_SUCCESS_CHANGE(null));
};

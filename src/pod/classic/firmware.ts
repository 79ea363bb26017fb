import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { screens } from '@/core/analytics/screens';
import type { Api } from '@/core/api/Api';
import { commonHeaders } from '@/core/api/commonHeaders';
import { FIRMWARE } from '@/core/api/endpoints';
import { failureOf, RequestFailure } from '@/core/api/RequestFailure';
import { logError } from '@/core/log';
import { absoluteUrl } from '@/core/serverAddress/baseUrl';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { fileTransfer } from '@/platform/files/fileTransfer';
import { rawFile } from '@/platform/files/rawFile';
import { allowScreenToSleep } from '@/platform/screen/screenAwake';
import { messageOf } from '@/pod/link/messageOf';
import { type PodLink, podLink } from '@/pod/link/podLink';
import { say } from '@/pod/link/say';
import { LOW_BATTERY } from '@/pod/lowBattery';
import { PodMode, podModeFromRaw } from '@/pod/PodMode';
import type { PodRecord } from '@/pod/PodRecord';
import {
  FIRMWARE_UPDATE_FAILED,
  FIRMWARE_UPDATE_PROGRESS,
  FIRMWARE_UPDATE_START,
  FIRMWARE_UPDATE_SUCCESS,
  FIRMWARE_UPDATE_SUCCESS_CHANGE,
  HIDE_FIRMWARE_UPDATE,
} from '@/pod/podActions';
import { BatteryTooLow } from '@/pod/podTrouble';
import { turnOffForcePodUpdate, updateFirmwareVersion } from '@/pod/server/podServer';
import { steadyProgress } from '@/pod/upload/syncProgress';

const RESTART_MS = 6500;
const MAX_READS = 3;

const downloadFirmware = async (api: Api) => {
  const filePath = await fileTransfer
    .download({
      url: absoluteUrl(FIRMWARE),
      extension: 'bin',
      headers: { ...commonHeaders(FIRMWARE, api.token), 'Cache-Control': 'no-cache' },
      signal: api.signal,
    })
    .catch((error: unknown) => Promise.reject(failureOf(error)));
  if ((await rawFile.stat(filePath))?.size === 0) {
    throw new RequestFailure('unreachable');
  }
  return filePath;
};

const isVersion = (answer: string) => answer[0] === 'X' && answer[2] === '.';

/** A pod that has just restarted may not know its version yet. The last answer counts, whatever it is. */
const readNewVersion = async (link: PodLink) => {
  let version: string | null = null;
  for (let attempt = 0; attempt < MAX_READS && !(version && isVersion(version)); attempt++) {
    version = await link.getFirmwareVersion().catch(() => version);
  }
  return version;
};

/** A pod that runs out of power while it is flashed, or records meanwhile, loses more than the update. */
const expectReadyPod = async (link: PodLink) => {
  const battery = await link.getBatteryLevel();
  if (battery <= LOW_BATTERY) {
    throw new BatteryTooLow(`${battery} % of battery are too little for an update`);
  }
  if (podModeFromRaw(await link.getPodMode()) === PodMode.Active) {
    throw new Error('The pod is recording');
  }
};

const flash = async (link: PodLink, filePath: string, onProgress: (percent: number) => void) => {
  try {
    await expectReadyPod(link);
    await link.setLEDState(true, true);
    await link.updateFirmware(filePath, onProgress);
  } finally {
    rawFile.remove(filePath).catch(logError);
  }
};

/** Installs the server's firmware on the pod. Resolves to true when the pod then has the expected version. */
export const updateFirmware =
  (pod: PodRecord, expectedVersion: string | null): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    if (getState().pod.isBusy) {
      return false;
    }
    dispatch(FIRMWARE_UPDATE_SUCCESS_CHANGE(null));
    dispatch(FIRMWARE_UPDATE_START());
    allowScreenToSleep(false).catch(logError);
    const link = podLink(pod, api.signal);
    try {
      if (!expectedVersion) {
        throw new Error('Nobody knows which firmware is the latest');
      }
      const onProgress = steadyProgress((percent) => dispatch(FIRMWARE_UPDATE_PROGRESS(percent)));
      await flash(link, await downloadFirmware(api), onProgress);
      await sleep(RESTART_MS);
      const version = await readNewVersion(link);
      const installed = version?.slice(0, 5).toUpperCase();
      if (!version || !installed || installed !== expectedVersion.toUpperCase()) {
        throw new Error(`The pod has firmware ${version} after the update`);
      }
      dispatch(updateFirmwareVersion(pod, installed));
      dispatch(turnOffForcePodUpdate(pod));
      dispatch(FIRMWARE_UPDATE_SUCCESS(version));
      dispatch(FIRMWARE_UPDATE_SUCCESS_CHANGE(true));
      return true;
    } catch (error) {
      dispatch(FIRMWARE_UPDATE_FAILED(error));
      dispatch(FIRMWARE_UPDATE_SUCCESS_CHANGE(false));
      const event = new AnalyticsEvent(AnalyticsEventNames.trackerFirmwareUpdateFailed);
      Analytics.trackEvent(screens.TrackerScreen, 'Firmware update failed', event);
      dispatch(say(messageOf(error)));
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

import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { screens } from '@/core/analytics/screens';
import type { Api } from '@/core/api/Api';
import { commonHeaders } from '@/core/api/commonHeaders';
import { FIRMWARE, FIRMWARE_LATEST_VERSION } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import { absoluteUrl } from '@/core/serverAddress/baseUrl';
import type { AppThunk } from '@/core/store/AppThunk';
import { Silence } from '@/platform/device/Silence';
import { fileTransfer } from '@/platform/files/fileTransfer';
import { rawFile } from '@/platform/files/rawFile';
import { allowScreenToSleep } from '@/platform/screen/screenAwake';
import { messageOf } from '@/pod/link/messageOf';
import { type PodLink, podLink } from '@/pod/link/podLink';
import { say } from '@/pod/link/say';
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
import { KnownTrouble } from '@/pod/podTrouble';
import {
  readLatestFirmwareVersion,
  turnOffForcePodUpdate,
  updateFirmwareVersion,
} from '@/pod/server/podServer';
import { steadyProgress } from '@/pod/upload/syncProgress';
import { forgetFlash, isFlashBroken, noteFlash } from './brokenFlash';
import { expectRestingPod } from './expectRestingPod';

const MAX_READS = 3;
const MAX_WAIT_FOR_SERVER_MS = 15_000;

/** A smaller file is no firmware but perhaps the server's error message, which must not be written to a pod. */
const MIN_FIRMWARE_BYTES = 1024;

/**
 * A failed download does not say why, so another request tests the server. Rejects with that request's error, or
 * blames the server if it succeeds.
 */
const failDownload = async (api: Api, error: unknown) => {
  await api.plain.get(FIRMWARE_LATEST_VERSION, { timeoutMs: MAX_WAIT_FOR_SERVER_MS });
  throw new KnownTrouble('server', messageOf(error));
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
    throw new KnownTrouble('server', `The firmware file has only ${file.size} bytes`);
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

const expectCharge = async (link: PodLink) => {
  const battery = await link.getBatteryLevel();
  if (battery <= LOW_BATTERY) {
    throw new KnownTrouble('battery', `${battery} % of battery are too little for an update`);
  }
};

/**
 * Throws when the pod is recording or its battery is low: an update could then cost a recording or the pod itself.
 * A pod that an earlier update has broken may leave these questions unanswered.
 */
const prepareForFlash = async (link: PodLink, isBroken: boolean) => {
  const steps = [() => expectRestingPod(link), () => expectCharge(link), () => link.setLEDState(true, true)];
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      if (!isBroken || error instanceof KnownTrouble) {
        throw error;
      }
      if (error instanceof Silence) {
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
  await forgetFlash(api, uuid);
  return new KnownTrouble('firmware', messageOf(error));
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
    await noteFlash(api, uuid);
    await link.updateFirmware(filePath, onProgress).catch(async (error: unknown) => {
      const cause = await causeOfFailure(api, uuid, link, error);
      link.setLEDState(true, false).catch(logError);
      throw cause;
    });
  } finally {
    rawFile.remove(filePath).catch(logError);
  }
};

/**
 * Installs the server's firmware on the pod. Resolves to true when the pod then has the expected version, which the
 * server is asked for if `knownVersion` is null.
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
      const expectedVersion = knownVersion ?? (await readLatestFirmwareVersion(api));
      const onProgress = steadyProgress((percent) => dispatch(FIRMWARE_UPDATE_PROGRESS(percent)));
      await flash(api, pod, link, await downloadFirmware(api), onProgress);
      const version = await readNewVersion(link);
      if (version === null) {
        throw new Error('The pod does not answer after the update');
      }
      await forgetFlash(api, pod.uuid);
      const installed = version.slice(0, 5).toUpperCase();
      if (installed !== expectedVersion.toUpperCase()) {
        throw new KnownTrouble('firmware', `The pod has firmware ${version} after the update`);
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

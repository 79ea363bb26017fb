import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { TimeoutError } from '@/platform/device/TimeoutError';
import { assertBluetoothPermissions } from '@/pod/bluetooth/bluetoothPermissions';
import { requestLocationPermission } from '@/pod/bluetooth/locationPermission';
import { BleManager } from '@/pod/link/BleManager';
import { logDiagnostic } from '@/pod/link/logDiagnostic';
import { isScanTimeout } from '@/pod/link/messageOf';
import { type PodLink, podLink } from '@/pod/link/podLink';
import { PodMode, podModeFromRaw } from '@/pod/PodMode';
import type { PodRecord } from '@/pod/PodRecord';
import { readUsersPods } from '@/pod/pairing/serverPod';
import { watchReading } from '@/pod/pairing/watchReading';
import {
  CHECKING_POD_FAILED,
  CHECKING_POD_RUNNING,
  CHECKING_POD_SUCCESS,
  FIRMWARE_LATEST_VERSION_SUCCESS,
  FIRMWARE_UPDATE_SUCCESS_CHANGE,
  SET_SILENT_LOADING,
} from '@/pod/podActions';
import { isUnexplained, podFailure } from '@/pod/podFailure';
import { type PodState, selectOfferedSessions } from '@/pod/podSlice';
import type { RecordedSession } from '@/pod/RecordedSession';
import { reportFlightModeOff } from '@/pod/server/flightModeReport';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { fetchLatestFirmwareVersion, reportMissedUpdate } from '@/pod/server/podServer';
import { sessionsToOffer } from '@/pod/upload/podList';
import { clearFlashNote, isFlashBroken } from './brokenFlash';
import { listClassicPod } from './sessionListing';

const PAUSE_MS = 250;
const MAX_WAIT_FOR_VERSION_MS = 3000;

/** Pods of the earlier brand report little, and only in standby, so the app assumes these values. */
const EARLIER_BRAND_VALUES = { rawMode: 3, firmware: 'strv' };

/** The values of one reading. Each keeps its default until the pod has reported it. */
interface PodValues {
  rawMode: number | null;
  battery: number;
  firmware: string;
  folder: number;
}

type LogLine = (line: string) => void;

const readFolder = async (link: PodLink, values: PodValues, logLine: LogLine) => {
  values.folder = await link.getActiveFolderNumber();
  logLine(`Active Folder: ${values.folder}`);
  await sleep(PAUSE_MS);
};

/** Asks for one value after another, since the pod needs a pause between two requests. */
const readOneByOne = async (
  link: PodLink,
  light: boolean,
  rawMode: number,
  values: PodValues,
  logLine: LogLine,
) => {
  await link.setLEDState(light, false);
  logLine('LEDs set');
  await sleep(PAUSE_MS);
  values.rawMode = rawMode;
  logLine(`Pod Mode: ${values.rawMode}`);
  values.battery = await link.getBatteryLevel();
  logLine(`Battery Level: ${values.battery}`);
  await sleep(PAUSE_MS);
  values.firmware = (await link.getFirmwareVersion()) || values.firmware;
  logLine(`Firmware: ${values.firmware}`);
  await sleep(PAUSE_MS);
  await readFolder(link, values, logLine);
};

const readAtOnce = async (link: PodLink, light: boolean, values: PodValues, logLine: LogLine) => {
  const { podState, batteryLevel, firmwareVersion, activeFolder } = await link.getPodFullState(light);
  values.rawMode = podState ?? values.rawMode;
  values.battery = batteryLevel ?? values.battery;
  values.firmware = firmwareVersion || values.firmware;
  values.folder = activeFolder ?? values.folder;
  logLine('LEDs set');
  logLine(`Pod Mode: ${values.rawMode}`);
  logLine(`Battery Level: ${values.battery}`);
  logLine(`Firmware: ${values.firmware}`);
  logLine(`Active Folder: ${values.folder}`);
};

const hasValue = ({ rawMode, firmware, folder }: PodValues) =>
  rawMode !== null || firmware !== 'unknown' || folder > 0;

/**
 * Rejects when the pod can't be read. An own-brand pod may leave out some values: it has reported its mode before,
 * so it is in reach.
 */
const readValues = async (link: PodLink, rawMode: number | null, light: boolean, logLine: LogLine) => {
  const isOwnBrand = rawMode !== null;
  const values: PodValues = { rawMode: null, battery: 100, firmware: 'unknown', folder: 0 };
  try {
    if (BleManager.isAndroidNewModule()) {
      await readAtOnce(link, light, values, logLine);
    } else if (isOwnBrand) {
      await readOneByOne(link, light, rawMode, values, logLine);
    } else {
      Object.assign(values, EARLIER_BRAND_VALUES);
      await readFolder(link, values, logLine);
    }
  } catch (error) {
    if (!isOwnBrand || isScanTimeout(error) || error instanceof TimeoutError || !hasValue(values)) {
      throw error;
    }
  }
  if (!hasValue(values)) {
    throw new Error('The pod gave none of its values');
  }
  return values;
};

/** Asks a recording pod only for its mode, and does not turn on its lights. */
const readPod = async (
  link: PodLink,
  isOwnBrand: boolean,
  light: boolean,
  known: PodState,
  logLine: LogLine,
) => {
  const rawMode = isOwnBrand ? await link.getPodMode() : null;
  if (podModeFromRaw(rawMode) === PodMode.Active) {
    const { batteryLevel, firmwareVersion, activeFolderNumber } = known;
    return { rawMode, battery: batteryLevel, firmware: firmwareVersion, folder: activeFolderNumber };
  }
  await sleep(isOwnBrand ? PAUSE_MS : 0);
  return readValues(link, rawMode, light, logLine);
};

const readServerRecord = async (api: Api, pod: PodRecord, logLine: LogLine) => {
  const [record] = await readUsersPods(api);
  if (record) {
    logPodInformationToServer(api, {
      logType: 'Getting pod state ',
      pod,
      snapshots: [],
      message: `Getting pod state - session number: ${pod.lastSessionNumber ?? 0}`,
    });
  }
  logLine(`Last Session Folder: ${record?.lastSessionNumber || pod.lastSessionNumber || 0}`);
  return record;
};

/** `newSnapshots` is null if the pod or the server could not be asked, and empty if there are no new sessions. */
const findNewSessions = async (
  api: Api,
  pod: PodRecord,
  offered: readonly RecordedSession[] | null,
  logLine: LogLine,
) => {
  try {
    const listing = await listClassicPod(api, pod, { attempts: 2, offered });
    return { newSnapshots: sessionsToOffer(listing), refusedSessions: listing.refused.length };
  } catch (error) {
    logError(error);
    logLine('Get snapshots failed');
    return { newSnapshots: null, failureReason: podFailure(error).failureReason };
  }
};

const failReading =
  (pod: PodRecord, error: unknown): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    dispatch(CHECKING_POD_FAILED(error));
    if (isUnexplained(podFailure(error).failureReason) && (await isFlashBroken(api, pod.uuid))) {
      // Only another firmware update can repair the pod.
      dispatch(FIRMWARE_UPDATE_SUCCESS_CHANGE(false));
    }
  };

export interface ReadingOptions {
  light?: boolean;
  /** Given while the pod is being paired. Aborted when the user cancels the pairing or begins another one. */
  pairing?: AbortSignal;
}

/** Reads a classic pod, and what the server knows about it, into the store. */
export const getPodFullState =
  (
    pod: PodRecord,
    isOwnBrand: boolean,
    { light = false, pairing }: ReadingOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const logLine: LogLine = (line) => dispatch(logDiagnostic(line));
    dispatch(CHECKING_POD_RUNNING());
    const isStillValid = watchReading(getState, pod, pairing);
    const latestFirmware = fetchLatestFirmwareVersion(api).catch(logError);
    try {
      await requestLocationPermission();
      await assertBluetoothPermissions();
      const link = podLink(pod, api.signal);
      const known = getState().pod;
      const { rawMode, battery, firmware, folder } = await readPod(link, isOwnBrand, light, known, logLine);
      const record = await readServerRecord(api, pod, logLine);
      const isRecording = isOwnBrand && podModeFromRaw(rawMode) === PodMode.Active;
      const offered = selectOfferedSessions(getState(), pod);
      const found = isRecording ? { newSnapshots: null } : await findNewSessions(api, pod, offered, logLine);
      const latestVersion = await Promise.race([latestFirmware, sleep(MAX_WAIT_FOR_VERSION_MS)]);
      if (!isStillValid()) {
        return;
      }
      logLine('Poll was successful');
      dispatch(
        CHECKING_POD_SUCCESS({
          pod: { ...pod, deviceType: record?.deviceType ?? null },
          podMode: rawMode,
          activeFolderNumber: folder,
          batteryLevel: battery,
          firmware,
          ...found,
        }),
      );
      // Dispatched together with the reading: if the offer of an update came later, a button could change just
      // before the user taps it.
      if (latestVersion) {
        dispatch(FIRMWARE_LATEST_VERSION_SUCCESS(latestVersion));
      }
      if (isOwnBrand) {
        dispatch(reportFlightModeOff(pod));
      }
      if (isOwnBrand && !pairing && firmware && firmware !== 'unknown') {
        clearFlashNote(api, pod.uuid);
        dispatch(reportMissedUpdate(pod, firmware, latestVersion || undefined));
      }
    } catch (error) {
      logError(error);
      logLine('Poll  failed');
      if (isStillValid()) {
        await dispatch(failReading(pod, error));
      }
    } finally {
      dispatch(SET_SILENT_LOADING(false));
    }
  };
